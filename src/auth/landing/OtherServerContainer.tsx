import {StyleSheet, View} from 'react-native';
import {ClearButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {getUsualServers, nameOtherServers} from '../otherServers';
import {useConfigSettings} from '../useConfigSettings';

/** Says where a sign-in would lead when that isn't where the app's edition belongs. */
export const OtherServerContainer = () => {
  const {config, update} = useConfigSettings();
  const notice = nameOtherServers(config);
  return notice ? (
    <View style={styles.notice}>
      <Text style={styles.text}>{notice}</Text>
      <ClearButton
        title="Use the usual server"
        onPress={() => update({...getUsualServers(), isVideobridgeSetManually: false})}
      />
    </View>
  ) : null;
};

const styles = StyleSheet.create({
  notice: {alignItems: 'center', gap: 4, marginTop: 14},
  text: {textAlign: 'center', fontSize: 16, lineHeight: 20, color: '#454546'},
});
