import {StyleSheet, View} from 'react-native';
import {getDefaultConfig} from '@/core/config/editionDefaults';
import {appInfo} from '@/platform/appInfo';
import {ClearButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {useConfigSettings} from '../useConfigSettings';

const getHost = (address: string) => address.replace(/^https?:\/\//, '').replace(/\/+$/, '');

/**
 * Whoever had the phone before can have pointed it at a server of their own, which would get the next
 * user's sign-in. So the page says where it leads when that isn't where the app's edition belongs.
 */
export const OtherServerContainer = () => {
  const {config, update} = useConfigSettings();
  const {apiHost, authUrl} = getDefaultConfig(appInfo.applicationId);
  const others = [
    ...(config.apiHost && config.apiHost !== apiHost ? [config.apiHost] : []),
    ...(config.authUrl && config.authUrl !== authUrl ? [config.authUrl] : []),
  ];
  if (others.length === 0) {
    return null;
  }
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>
        {`This phone is set to another server: ${[...new Set(others.map(getHost))].join(', ')}`}
      </Text>
      <ClearButton title="Use the usual server" onPress={() => update({apiHost, authUrl})} />
    </View>
  );
};

const styles = StyleSheet.create({
  notice: {alignItems: 'center', gap: 4, marginTop: 14},
  text: {textAlign: 'center', fontSize: 16, lineHeight: 20, color: '#454546'},
});
