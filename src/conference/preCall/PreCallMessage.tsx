import {StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';

export const PreCallMessage = ({onJoinCall}: {onJoinCall: () => void}) => (
  <View style={styles.message}>
    <View style={styles.box}>
      <Text heading={2} style={styles.text}>
        {'You are about to join the call.\nPlease, check your audio and video settings.'}
      </Text>
    </View>
    <RaisedButton title="Join call" onPress={onJoinCall} containerStyle={styles.button} />
  </View>
);

const styles = StyleSheet.create({
  message: {
    flex: 2,
    width: '100%',
    maxWidth: 600,
    alignItems: 'center',
    justifyContent: 'center',
  },
  box: {padding: 16, borderRadius: 5},
  text: {color: '#fff', textAlign: 'center'},
  button: {width: 250, maxWidth: '100%'},
});
