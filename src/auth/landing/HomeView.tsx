import {Pressable, ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {ImageElement} from '@/platform/image';
import type {BundledPicture} from '@/platform/image/types';
import {RaisedButton} from '@/ui/components/buttons';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';
import {InfoText} from './InfoText';
import {OtherServerContainer} from './OtherServerContainer';

type HomeViewProps = {
  logoImage: BundledPicture;
  landingImage: BundledPicture;
  appDescription: string;
  isPictureVisible: boolean;
  isProcessingLogin: boolean;
  onLogin: () => void;
  onPicturePress: () => void;
};

export const HomeView = ({
  logoImage,
  landingImage,
  appDescription,
  isPictureVisible,
  isProcessingLogin,
  onLogin,
  onPicturePress,
}: HomeViewProps) => (
  <SafeAreaView style={styles.screen}>
    <ColumnView style={styles.column}>
      {/* With large letters the text scrolls; the button stays under the thumb. */}
      <ScrollView contentContainerStyle={styles.content} alwaysBounceVertical={false}>
        <ImageElement source={logoImage} fit="contain" style={styles.logo} />
        <View style={styles.pictureArea}>
          {isPictureVisible && (
            // A hidden way for developers: no role, no feedback.
            <Pressable onPress={onPicturePress} style={styles.fill} accessible={false}>
              <ImageElement source={landingImage} fit="contain" style={styles.fill} />
            </Pressable>
          )}
        </View>
        <InfoText style={styles.description}>{appDescription}</InfoText>
        <OtherServerContainer />
      </ScrollView>
      <RaisedButton title="Let's go" onPress={onLogin} containerStyle={styles.button} />
    </ColumnView>
    {isProcessingLogin && <ProcessingOverlay />}
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {paddingHorizontal: 34},
  content: {flexGrow: 1},
  logo: {alignSelf: 'center', width: '100%', height: 50, marginTop: 20},
  pictureArea: {flex: 1, marginVertical: 16},
  fill: {position: 'absolute', width: '100%', height: '100%'},
  description: {textAlign: 'center', lineHeight: 20, color: '#454546'},
  button: {alignSelf: 'center', width: '100%', maxWidth: 250, marginTop: 14, marginBottom: 28},
});
