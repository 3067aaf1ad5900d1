import {useRef} from 'react';
import {StyleSheet} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {askUser} from '@/core/helpers/askUser';
import {checkDevicePureCameraPermissions} from '@/core/permissions/devicePermissions';
import {useAppDispatch} from '@/core/store/hooks';
import Icon from '@/ui/components/display/Icon';
import {useToggle} from '@/ui/hooks/useToggle';
import {toInk} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {QRCodeScanner} from './QRCodeScanner';

const CAMERA_FAILED_MESSAGE =
  "The camera can't be used right now. Please, close other apps that use it and try again.";

/** The button beside a field that fills it from a code in front of the camera. */
export const QRCodeScannerContainer = ({
  getBarcodeMessage,
}: {
  getBarcodeMessage: (text: string) => void;
}) => {
  const dispatch = useAppDispatch();
  const {primary} = useTheme().colors;
  const [isCameraVisible, showCamera, hideCamera] = useToggle();
  /** The camera sees the code many times while the user still reads the question. */
  const isAsking = useRef(false);

  const open = async () => {
    if (await checkDevicePureCameraPermissions()) {
      isAsking.current = false;
      showCamera();
    } else {
      dispatch(addNotification({text: "Permissions aren't granted"}));
    }
  };

  const recognizeBarcode = async (text: string) => {
    if (isAsking.current) {
      return;
    }
    isAsking.current = true;
    const isRefused = await askUser({
      title: 'Are you sure you want to use this information?',
      message: text,
      answers: ['Cancel', 'OK'],
    });
    if (isRefused) {
      isAsking.current = false;
    } else {
      getBarcodeMessage(text);
      hideCamera();
    }
  };

  return (
    <>
      <Icon
        name="qr-code-scanner"
        size={25}
        color={toInk(primary)}
        containerStyle={styles.button}
        accessibilityLabel="Scan a code"
        onPress={open}
      />
      <QRCodeScanner
        isCameraVisible={isCameraVisible}
        onCloseCamera={hideCamera}
        recognizeBarcode={recognizeBarcode}
        onCameraFail={() => {
          hideCamera();
          dispatch(addNotification({text: CAMERA_FAILED_MESSAGE}));
        }}
      />
    </>
  );
};

const styles = StyleSheet.create({button: {width: 44, height: 44}});
