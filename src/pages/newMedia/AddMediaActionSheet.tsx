import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {MediaWays} from './useMedia';

type AddMediaActionSheetProps = MediaWays & {
  isAddMediaSheetVisible: boolean;
  closeAddMediaSheet: () => void;
  /** The session's call has the camera. */
  isSessionStarted: boolean;
  isAddPageNotAvailable: boolean;
  isLidarAvailable: boolean;
};

export const AddMediaActionSheet = (props: AddMediaActionSheetProps) => {
  const isCaptureDisabled = props.isSessionStarted || props.isAddPageNotAvailable;
  return (
    <ActionSheetModal
      sheetHeaderTitle="New media"
      isVisible={props.isAddMediaSheetVisible}
      closeActionSheetModal={props.closeAddMediaSheet}
    >
      <ActionSheetModalItem
        title="Take Photo"
        icon={{name: 'photo-camera'}}
        onPress={props.takePhoto}
        disabled={isCaptureDisabled}
      />
      <ActionSheetModalItem
        title="Take Video"
        icon={{name: 'videocam'}}
        onPress={props.takeVideo}
        disabled={isCaptureDisabled}
      />
      {props.isLidarAvailable && (
        <>
          <ActionSheetModalItem
            title="Scan 3D object"
            icon={{name: '3d-rotation'}}
            onPress={props.take3DObject}
            disabled={isCaptureDisabled}
          />
          <ActionSheetModalItem
            title="Scan PointCloud"
            icon={communityIcon('gamepad-circle')}
            onPress={props.takePointCloud}
            disabled={isCaptureDisabled}
          />
        </>
      )}
      <ActionSheetModalItem
        title="Select Media"
        icon={{name: 'collections'}}
        onPress={props.selectMedia}
        disabled={props.isAddPageNotAvailable}
      />
      <ActionSheetModalItem
        title="Select PDF"
        icon={{name: 'picture-as-pdf'}}
        onPress={props.selectPDF}
        disabled={props.isAddPageNotAvailable}
      />
    </ActionSheetModal>
  );
};
