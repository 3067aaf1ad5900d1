/*
 * Offers three ways to add media in an action sheet, without state of its own: the parent decides
 * when it is visible and passes the handlers.
 */
import type {MediaWays} from '@/pages/newMedia/useMedia';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';

type NewMediaSheetProps = Pick<MediaWays, 'takePhoto' | 'takeVideo' | 'selectMedia'> & {
  isVisible: boolean;
  close: () => void;
  /** The session's call has the camera. */
  isInCall: boolean;
  /**
   * False turns off all three items, while isInCall turns off just the two that need the camera:
   * during a call Select Media can still be pressed.
   */
  isAddingAvailable: boolean;
};

export const NewMediaSheet = ({
  isVisible,
  close,
  isInCall,
  isAddingAvailable,
  takePhoto,
  takeVideo,
  selectMedia,
}: NewMediaSheetProps) => (
  <ActionSheetModal
    sheetHeaderTitle="New media"
    isVisible={isVisible}
    closeActionSheetModal={close}
  >
    <ActionSheetModalItem
      title="Take Photo"
      icon={{name: 'photo-camera'}}
      disabled={isInCall || !isAddingAvailable}
      onPress={takePhoto}
    />
    <ActionSheetModalItem
      title="Take Video"
      icon={{name: 'videocam'}}
      disabled={isInCall || !isAddingAvailable}
      onPress={takeVideo}
    />
    <ActionSheetModalItem
      title="Select Media"
      icon={{name: 'collections'}}
      disabled={!isAddingAvailable}
      onPress={selectMedia}
    />
  </ActionSheetModal>
);
