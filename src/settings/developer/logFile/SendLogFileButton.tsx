import {StyleSheet} from 'react-native';
import {OutlineButton} from '@/ui/components/buttons';
import {useTheme} from '@/ui/theme/useTheme';
import {sendLogFile} from './sendLogFile';

/** For the screens to show while the log is written to a file. */
export const SendLogFileButton = () => {
  const {primary} = useTheme().colors;
  return (
    <OutlineButton
      title="Send feedback"
      icon={{name: 'feedback', type: 'material', size: 25, color: primary}}
      onPress={sendLogFile}
      containerStyle={styles.button}
    />
  );
};

const styles = StyleSheet.create({button: {marginBottom: 10}});
