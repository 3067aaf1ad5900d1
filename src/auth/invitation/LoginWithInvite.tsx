import {StyleSheet, View} from 'react-native';
import HeaderComponent from '@/ui/components/headers';
import {ProcessingOverlay} from '../ProcessingOverlay';

type Props = {isProcessing: boolean; goBack: () => void};

/** Nothing to fill in: the sign-in itself happens at the identity server. */
export const LoginWithInvite = ({isProcessing, goBack}: Props) => (
  <View style={styles.screen}>
    <HeaderComponent title="Sign in" goBack={goBack} disableOfflineIndicator />
    {isProcessing && <ProcessingOverlay />}
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
});
