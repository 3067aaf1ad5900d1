import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import HeaderComponent from '@/ui/components/headers';
import {ProcessingOverlay} from '../ProcessingOverlay';

type Props = {isProcessing: boolean; goBack: () => void; tryAgain: () => void};

/** Nothing to fill in: the sign-in itself happens at the identity server. */
export const LoginWithInvite = ({isProcessing, goBack, tryAgain}: Props) => (
  <View style={styles.screen}>
    <HeaderComponent title="Sign in" goBack={goBack} disableOfflineIndicator />
    {isProcessing ? (
      <ProcessingOverlay />
    ) : (
      <View style={styles.foot}>
        <RaisedButton title="Try again" onPress={tryAgain} containerStyle={styles.button} />
      </View>
    )}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  foot: {flex: 1, justifyContent: 'flex-end', alignItems: 'center', padding: 24},
  button: {width: '100%', maxWidth: 400},
});
