import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import HeaderComponent from '@/ui/components/headers';
import {ProcessingOverlay} from '@/ui/components/sheets/ProcessingOverlay';

type Props = {isProcessing: boolean; goBack: () => void; tryAgain: () => void};

/** Nothing to fill in: the sign-in itself happens at the identity server. */
export const LoginWithInvite = ({isProcessing, goBack, tryAgain}: Props) => (
  <View style={styles.screen}>
    <HeaderComponent title="Sign in" goBack={goBack} disableOfflineIndicator />
    {isProcessing ? (
      <ProcessingOverlay />
    ) : (
      <View style={styles.page}>
        <Text style={styles.text}>You are not signed in yet</Text>
        <RaisedButton title="Try again" onPress={tryAgain} containerStyle={styles.button} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  page: {flex: 1, justifyContent: 'flex-end', alignItems: 'center', gap: 24, padding: 24},
  text: {fontSize: 18, textAlign: 'center'},
  button: {width: '100%', maxWidth: 400},
});
