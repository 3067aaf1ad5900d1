import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {playNoticeSound} from '@/platform/sound';
import {Touchable} from '@/ui/components/buttons/Touchable';
import Icon from '@/ui/components/display/Icon';
import Text from '@/ui/components/display/Text';

type RegularNotificationProps = {
  text: string;
  sound: boolean;
  notificationCloseButton: boolean;
  onClose: () => void;
};

/** A band of text over the top of the screen. What it covers, like the way back, can still be pressed. */
export const RegularNotification = ({
  text,
  sound,
  notificationCloseButton,
  onClose,
}: RegularNotificationProps) => {
  useEffect(() => {
    if (sound) {
      playNoticeSound();
    }
  }, [sound]);

  return (
    <View style={styles.band}>
      <View style={styles.message}>
        <Text role="alert" accessibilityLiveRegion="polite" style={styles.text}>
          {text}
        </Text>
      </View>
      {notificationCloseButton && (
        <Touchable
          onPress={onClose}
          accessibilityLabel="Close"
          style={styles.close}
          pressedStyle={styles.closePressed}
        >
          <Icon type="material-community" name="close" size={20} color="#fff" />
        </Touchable>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  band: {
    pointerEvents: 'box-none',
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 1,
    backgroundColor: 'rgba(0, 0, 0, 0.7)',
  },
  message: {flex: 1, paddingVertical: 10, paddingHorizontal: 14, pointerEvents: 'none'},
  text: {textAlign: 'center', fontSize: 16, color: '#fff'},
  // Reaches further to the left, under the thumb, than its cross is drawn.
  close: {
    alignSelf: 'stretch',
    width: 60,
    marginLeft: -20,
    paddingRight: 12,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  closePressed: {backgroundColor: 'rgba(0, 0, 0, 0.4)'},
});
