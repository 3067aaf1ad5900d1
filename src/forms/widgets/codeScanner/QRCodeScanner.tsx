import {StyleSheet, View} from 'react-native';
import {lazyScreen} from '@/core/navigation/lazyScreen';
import {ClearButton} from '@/ui/components/buttons/plainButtons';
import {Spinner} from '@/ui/components/layout/Spinner';
import {NativeModal} from '@/ui/components/sheets/NativeModal';

/** The reader of codes is heavy and seldom needed. */
const CodeReader = lazyScreen(() => import('@/platform/codeScanner'));

type QRCodeScannerProps = {
  isCameraVisible: boolean;
  onCloseCamera: () => void;
  /** Called again and again while a code is in sight. */
  recognizeBarcode: (text: string) => void;
  onCameraFail: () => void;
};

/** What the back camera sees, over the whole screen. */
export const QRCodeScanner = ({
  isCameraVisible,
  onCloseCamera,
  recognizeBarcode,
  onCameraFail,
}: QRCodeScannerProps) => (
  <NativeModal
    visible={isCameraVisible}
    aria-label="Code scanner"
    supportedOrientations={['portrait']}
    onRequestClose={onCloseCamera}
  >
    <View style={styles.screen}>
      {/* Shows until the camera's picture covers it. */}
      <Spinner style={styles.spinner} />
      <CodeReader onRead={recognizeBarcode} onFail={onCameraFail} />
      <View style={styles.bottom}>
        <ClearButton title="Cancel" titleStyle={styles.cancel} onPress={onCloseCamera} />
      </View>
    </View>
  </NativeModal>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: '#fff'},
  spinner: {position: 'absolute', inset: 0},
  bottom: {position: 'absolute', left: 0, right: 0, bottom: 50, alignItems: 'center'},
  cancel: {
    fontSize: 25,
    color: '#fff',
    textShadowColor: '#000',
    textShadowOffset: {width: 0, height: 0},
    textShadowRadius: 4,
  },
});
