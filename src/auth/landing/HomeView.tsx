import {Image, type ImageSourcePropType, Pressable, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {RaisedButton} from '@/ui/components/buttons';
import {ColumnView} from '@/ui/components/layout/ColumnView';
import {ProcessingOverlay} from '../ProcessingOverlay';
import {InfoText} from './InfoText';

type HomeViewProps = {
  logoImage: ImageSourcePropType;
  landingImage: ImageSourcePropType;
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
      <Image source={logoImage} resizeMode="contain" style={styles.logo} />
      {isPictureVisible && (
        // A hidden way for developers: no role, no feedback.
        <Pressable onPress={onPicturePress} style={styles.pictureArea} accessible={false}>
          <Image source={landingImage} resizeMode="contain" style={styles.picture} />
        </Pressable>
      )}
      <InfoText style={styles.description}>{appDescription}</InfoText>
      <View style={styles.buttonArea}>
        <RaisedButton title="Let's go" onPress={onLogin} containerStyle={styles.button} />
      </View>
    </ColumnView>
    <ProcessingOverlay isVisible={isProcessingLogin} />
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  column: {paddingHorizontal: 34},
  logo: {alignSelf: 'center', width: '100%', height: 50, marginTop: 20},
  pictureArea: {flex: 1, minHeight: 0, marginVertical: 16},
  picture: {width: '100%', height: '100%'},
  description: {textAlign: 'center', lineHeight: 20, color: '#454546'},
  buttonArea: {alignItems: 'center', paddingTop: 14, paddingBottom: 28},
  button: {width: '100%', maxWidth: 250},
});
