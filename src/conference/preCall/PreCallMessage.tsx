import {ScrollView, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';

type PreCallMessageProps = {isJoining: boolean; onJoinCall: () => void};

export const PreCallMessage = ({isJoining, onJoinCall}: PreCallMessageProps) => (
  <View style={styles.message}>
    <ScrollView alwaysBounceVertical={false} style={styles.box}>
      <Text heading={2} style={styles.text}>
        {'You are about to join the call.\nPlease, check your audio and video settings.'}
      </Text>
    </ScrollView>
    <RaisedButton
      title="Join call"
      loading={isJoining}
      onPress={onJoinCall}
      containerStyle={styles.button}
    />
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
  // Where large letters find no room, the button still does.
  box: {flexGrow: 0},
  text: {padding: 16, color: '#fff', textAlign: 'center'},
  button: {width: 250, maxWidth: '100%'},
});
