import {useCallback} from 'react';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {files} from '@/platform/files';
import {pictures} from '@/platform/pictures';
import type {PictureError} from '@/platform/pictures/types';
import {permissionsError} from './avatarMessages';
import {uploadingNotice} from './coveringNotice';

/** Opens the front camera and gives its photo, or null when there is none. */
export const useTakePhoto = () => {
  const dispatch = useAppDispatch();
  return useCallback(async () => {
    dispatch(uploadingNotice);
    try {
      const photo = await pictures.takePicture({isFrontCamera: true});
      if (!photo) {
        return null;
      }
      const data = `data:image/jpeg;base64,${await files.readBase64(photo.path)}`;
      await files.remove(photo.path);
      return {name: photo.name || 'avatar', data};
    } catch (error) {
      const {isPermissionMissing} = error as PictureError;
      const text = isPermissionMissing ? permissionsError : APP_DEFAULT_ERROR_MESSAGE;
      dispatch(addNotification({text}));
      return null;
    } finally {
      // However it ended, a cancel too: the notice covers the whole screen.
      dispatch(removePrimaryNotification());
    }
  }, [dispatch]);
};
