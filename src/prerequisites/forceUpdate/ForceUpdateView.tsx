import {ScrollView, StyleSheet, View} from 'react-native';
import {SafeAreaView} from 'react-native-safe-area-context';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {FORCE_UPDATE_TEXT, FORCE_UPDATE_TITLE} from './forceUpdateTexts';
import {WarningImage} from './WarningImage';

/** A dead end on purpose: only a newer build leads on. */
export const ForceUpdateView = ({updateApp}: {updateApp: () => void}) => (
  <SafeAreaView style={styles.screen}>
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.picture}>
        <WarningImage />
      </View>
      <Text role="heading" style={styles.title}>
        {FORCE_UPDATE_TITLE}
      </Text>
      <Text style={styles.text}>{FORCE_UPDATE_TEXT}</Text>
      <View style={styles.buttonArea}>
        <RaisedButton title="Update now" onPress={updateApp} />
      </View>
    </ScrollView>
  </SafeAreaView>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  // With large letters the texts alone can fill the screen.
  content: {flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 24},
  picture: {flexGrow: 4, flexBasis: 160, width: '100%', maxWidth: 600},
  title: {marginBottom: 20, fontSize: 20, fontWeight: 'bold', textAlign: 'center'},
  text: {maxWidth: 600, fontSize: 16, color: '#575757', textAlign: 'center'},
  buttonArea: {flexGrow: 1, width: '100%', maxWidth: 250, marginTop: 30},
});
