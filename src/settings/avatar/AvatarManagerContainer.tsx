/*
 * Connects the avatar view to the camera, the gallery and the service. Taking or picking yields a
 * name and a data address, which upload sends under a notice the user can cancel; deleting asks
 * first and then sends its request. Both requests pass through changeAvatar, which reloads the
 * user on success, so the new picture arrives through the store and not from local state.
 */
import {useState} from 'react';
import {getUserRequest} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {checkDevicePureCameraPermissions} from '@/core/permissions/devicePermissions';
import {userSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {usersRequests} from '@/users/usersRequests';
import {AvatarManager} from './AvatarManager';
import {
  avatarChangedSuccessfullyMessage,
  cantChangeAvatarErrorMessage,
  cantRemoveAvatarErrorMessage,
  permissionsError,
  removeAvatarQuestion,
} from './avatarMessages';
import {uploadingText} from './coveringNotice';
import {useCancellableWork} from './useCancellableWork';
import {useSelectMedia} from './useSelectMedia';
import {useTakePhoto} from './useTakePhoto';

const SET_TITLE = 'Set profile image';
const DELETE_TITLE = 'Delete profile image';

/** The user's picture and the ways to change it. The service keeps it; the app holds no copy. */
export const AvatarManagerContainer = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(userSelector);
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const {pickMedia} = useSelectMedia();
  const takeFrontPhoto = useTakePhoto();
  const runCancellable = useCancellableWork();
  // Covers the permission check and the deletion. Uploads do not use it, since their notice covers
  // the whole screen.
  const [isProcessing, setIsProcessing] = useState(false);
  const [isActionSheetVisible, openActionSheet, closeActionSheet] = useToggle();

  /** Gives what to tell the user. */
  const changeAvatar = async (
    request: ApiRequest,
    failureMessage: string,
    signal?: AbortSignal,
  ) => {
    // Failures are turned into a text instead of being thrown, so callers can show the result
    // without a catch of their own.
    try {
      await apiFetch(request, signal);
      // The answer to the change itself is not used; asking for the user again brings the new
      // AvatarUrl into the store.
      dispatch(getUserRequest());
      return avatarChangedSuccessfullyMessage;
    } catch (error) {
      // The fixed message is the fallback for when the error carries no message from the service.
      return getServiceMessage(error, failureMessage);
    }
  };

  const upload = async (picture: {name: string; data: string}) => {
    const request = usersRequests.setAvatarRequest(picture);
    const message = await runCancellable(uploadingText, async signal => {
      const result = await changeAvatar(request, cantChangeAvatarErrorMessage, signal);
      // An aborted request still makes changeAvatar return a text, usually a failure one. Null
      // replaces it, so someone who pressed "Cancel" gets no alert.
      return signal.aborted ? null : result;
    });
    if (message) {
      showAlert(SET_TITLE, message);
    } else {
      // It may have arrived all the same.
      dispatch(getUserRequest());
    }
  };

  const takePhoto = async () => {
    setIsProcessing(true);
    // A check that rejects counts as a refusal, so the busy state is cleared and the user gets the
    // permissions notice.
    const isAllowed = await checkDevicePureCameraPermissions().catch(() => false);
    setIsProcessing(false);
    if (!isAllowed) {
      dispatch(addNotification({text: permissionsError}));
      return;
    }
    // The hook removes its own covering notice before it resolves. The upload must start after
    // that, because useCancellableWork takes the disappearance of the primary notice for a cancel.
    const photo = await takeFrontPhoto();
    if (photo) {
      await upload(photo);
    }
  };

  const selectMedia = async () => {
    const {photoName, photoData} = await pickMedia();
    // Both texts are empty when nothing was picked, permission was refused or reading failed;
    // pickMedia has already dealt with those cases, so this ends quietly.
    if (photoName && photoData) {
      await upload({name: photoName, data: photoData});
    }
  };

  const deleteAvatarAlert = async () => {
    // The busy state starts after the answer, so the picture is not covered while the question is
    // open, and declining changes nothing.
    if (await askUser({title: DELETE_TITLE, message: removeAvatarQuestion})) {
      setIsProcessing(true);
      const request = usersRequests.removeAvatarRequest();
      // No signal is passed: unlike an upload, a removal can't be cancelled.
      const message = await changeAvatar(request, cantRemoveAvatarErrorMessage);
      setIsProcessing(false);
      showAlert(DELETE_TITLE, message);
    }
  };

  return (
    <AvatarManager
      isProcessing={isProcessing}
      userName={user?.Name}
      avatarUrl={user?.AvatarUrl}
      isActionSheetVisible={isActionSheetVisible}
      openActionSheet={() => skipInOffline(openActionSheet)}
      closeActionSheet={closeActionSheet}
      takePhoto={takePhoto}
      selectMedia={selectMedia}
      deleteAvatarAlert={deleteAvatarAlert}
    />
  );
};
