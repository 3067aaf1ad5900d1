import {type GestureResponderEvent, ScrollView, StyleSheet, View} from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import Text from '@/ui/components/display/Text';
import {Spinner} from '@/ui/components/layout/Spinner';
import {Modal} from '@/ui/components/sheets';
import {SheetPanel} from '@/ui/components/sheets/SheetPanel';
import {palette} from '@/ui/theme/palette';
import type {Pass} from './FormPassContainer';

type FormPassProps = Pass & {
  visible: boolean;
  /** The sheet stands still. */
  isOpened: boolean;
  /** A phone that is held sideways shows only the upper half. */
  isScrollable: boolean;
  onClose: () => void;
  onShown: () => void;
  onHidden: () => void;
  onTouchStart: (event: GestureResponderEvent) => void;
  onTouchEnd: (event: GestureResponderEvent) => void;
};

const colors: Record<string, string | undefined> = {
  pass: '#28B95D',
  fail: '#E05241',
  warning: '#FFDF04',
};

const QR_SIZE = 220;

/** Shown to whoever stands at the gate: its colour is read from afar, its code by a scanner. */
export const FormPass = ({
  visible,
  isOpened,
  isScrollable,
  title,
  subTitle,
  status,
  qrCodeMessage,
  onClose,
  onShown,
  onHidden,
  onTouchStart,
  onTouchEnd,
}: FormPassProps) => (
  <Modal
    isVisible={visible}
    aria-label="Pass"
    placement="bottom"
    onBackButtonPress={onClose}
    onBackdropPress={onClose}
    onModalShow={onShown}
    onModalHide={onHidden}
  >
    <SheetPanel maxWidth={400}>
      <ScrollView scrollEnabled={isScrollable}>
        <View onTouchStart={onTouchStart} onTouchEnd={onTouchEnd} style={styles.content}>
          <View style={styles.grabBar} />
          <View style={[styles.card, {backgroundColor: colors[status?.toLowerCase() ?? '']}]}>
            <View role="img" aria-label="Code of the pass" style={styles.code}>
              {isOpened ? <QRCode value={qrCodeMessage} size={QR_SIZE} /> : <Spinner />}
            </View>
            <Text style={styles.line}>{title}</Text>
            <Text style={styles.line}>{subTitle}</Text>
            <Text style={styles.line}>{status}</Text>
          </View>
        </View>
      </ScrollView>
    </SheetPanel>
  </Modal>
);

const styles = StyleSheet.create({
  content: {padding: 16, paddingTop: 10},
  grabBar: {
    alignSelf: 'center',
    width: 40,
    height: 5,
    marginBottom: 12,
    borderRadius: 3,
    backgroundColor: palette.line,
  },
  card: {alignItems: 'center', gap: 6, padding: 20, borderRadius: 12},
  code: {
    width: QR_SIZE + 30,
    height: QR_SIZE + 30,
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    borderRadius: 8,
    backgroundColor: '#fff',
  },
  line: {fontSize: 22, fontWeight: 'bold', textAlign: 'center', color: '#000'},
});
