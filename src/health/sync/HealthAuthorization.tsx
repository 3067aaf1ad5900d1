import {StyleSheet, View} from 'react-native';
import {healthStore} from '@/platform/healthStore';
import {ClearButton, RaisedButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {Modal} from '@/ui/components/sheets/Modal';
import {SheetPanel, SheetTitle} from '@/ui/components/sheets/SheetPanel';

type HealthAuthorizationProps = {
  isVisible: boolean;
  onClose: () => void;
  onAuthorize: () => void;
  onHide: () => void;
};

/** Says what will be read, before the phone itself asks. */
export const HealthAuthorization = ({
  isVisible,
  onClose,
  onAuthorize,
  onHide,
}: HealthAuthorizationProps) => {
  const title = `Connect to ${healthStore.name}`;
  return (
    <Modal
      aria-label={title}
      isVisible={isVisible}
      placement="bottom"
      onBackButtonPress={onClose}
      onBackdropPress={onClose}
      swipeDirection="down"
      onSwipeComplete={onClose}
      onModalHide={onHide}
    >
      <SheetPanel maxWidth={450}>
        <SheetTitle title={title} />
        <View style={styles.content}>
          <Text style={styles.text}>
            We will synchronize miscellaneous health data. You can view this data and share it with
            your doctors or health consultants.
          </Text>
          <Text style={styles.text}>Your data will not be changed.</Text>
          <View style={styles.buttons}>
            <ClearButton title="Cancel" onPress={onClose} containerStyle={styles.cancel} />
            <RaisedButton title="Connect" onPress={onAuthorize} containerStyle={styles.connect} />
          </View>
        </View>
      </SheetPanel>
    </Modal>
  );
};

const styles = StyleSheet.create({
  content: {padding: 16, gap: 12},
  text: {fontSize: 16, lineHeight: 22},
  buttons: {flexDirection: 'row', gap: 12, marginTop: 4},
  cancel: {flex: 1},
  connect: {flex: 2},
});
