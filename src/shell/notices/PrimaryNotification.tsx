import {useEffect} from 'react';
import {StyleSheet} from 'react-native';
import {playNoticeSound} from '@/platform/sound';
import Text from '@/ui/components/display/Text';
import {CoveringMessage} from './CoveringMessage';

type PrimaryNotificationProps = {
  text: string;
  sound: boolean;
  notificationCloseButton: boolean;
  closeTitle?: string;
  onClose: () => void;
};

export const PrimaryNotification = ({
  text,
  sound,
  notificationCloseButton,
  closeTitle,
  onClose,
}: PrimaryNotificationProps) => {
  useEffect(() => {
    if (sound) {
      playNoticeSound({isHeardInSilentMode: true});
    }
  }, [sound]);

  return (
    <CoveringMessage
      onConfirm={notificationCloseButton ? onClose : undefined}
      buttonTitle={closeTitle}
    >
      <Text style={styles.text}>{text}</Text>
    </CoveringMessage>
  );
};

const styles = StyleSheet.create({
  text: {fontSize: 18, lineHeight: 26, textAlign: 'center', color: '#fff'},
});
