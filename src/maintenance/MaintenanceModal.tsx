import {ScrollView, StyleSheet, View} from 'react-native';
import {RaisedButton} from '@/ui/components/buttons';
import {HyperlinkText} from '@/ui/components/html/HyperlinkText';
import {Modal} from '@/ui/components/sheets';
import {palette} from '@/ui/theme/palette';
import {maintenanceColor} from './maintenanceColor';

type MaintenanceModalProps = {isVisible: boolean; onClose: () => void; text: string};

/** The whole message, with its addresses and phone numbers to press. */
export const MaintenanceModal = ({isVisible, onClose, text}: MaintenanceModalProps) => (
  <Modal
    aria-label="Maintenance"
    isVisible={isVisible}
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
    statusBarTranslucent
    style={styles.area}
  >
    <View style={styles.panel}>
      <ScrollView style={styles.message} alwaysBounceVertical={false}>
        <HyperlinkText text={text} textStyle={styles.text} textContainerStyle={styles.lines} />
      </ScrollView>
      <RaisedButton title="Got it" onPress={onClose} buttonStyle={styles.button} />
    </View>
  </Modal>
);

const styles = StyleSheet.create({
  area: {padding: 20},
  panel: {
    width: '100%',
    maxWidth: 400,
    maxHeight: '100%',
    gap: 20,
    padding: 20,
    borderRadius: 16,
    backgroundColor: palette.surface,
  },
  message: {flexGrow: 0, flexShrink: 1},
  lines: {textAlign: 'center'},
  text: {fontSize: 14, fontWeight: 'bold', color: palette.strongText},
  button: {backgroundColor: maintenanceColor},
});
