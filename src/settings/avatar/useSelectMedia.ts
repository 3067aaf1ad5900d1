/*
 * Lets the user pick one image from the gallery and returns its file name and content. Permission
 * comes first; then a covering notice stays up and the device is kept awake until the picture is
 * read or the attempt ends.
 */
import {useCallback} from 'react';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {warn} from '@/core/logging/log';
import {checkDevicePureGaleryPermissions} from '@/core/permissions/devicePermissions';
import {useAppDispatch} from '@/core/store/hooks';
import {files} from '@/platform/files';
import {keepAwake} from '@/platform/keepAwake';
import {pictures} from '@/platform/pictures';
import {permissionsError} from './avatarMessages';
import {coveringNotice, uploadingNotice} from './coveringNotice';

const AWAKE_TAG = 'avatar';
/**
 * Shared result for refusal, cancel and failure, so callers test for empty texts and need no null
 * check.
 */
const nothingPicked = {photoName: '', photoData: ''};

/** `pickMedia`: a picture of the gallery with its content as a data address; empty texts for none. */
export const useSelectMedia = () => {
  const dispatch = useAppDispatch();

  const pickMedia = useCallback(async () => {
    if (!(await checkDevicePureGaleryPermissions())) {
      dispatch(addNotification({text: permissionsError}));
      return nothingPicked;
    }
    dispatch(coveringNotice('The uploading is about to start. Please, wait.'));
    keepAwake.activate(AWAKE_TAG);
    try {
      // A picker that returns null or undefined becomes an empty list, which leaves picked
      // undefined.
      const [picked] = (await pictures.pickFromGallery({mediaType: 'images'})) ?? [];
      if (!picked) {
        return nothingPicked;
      }
      dispatch(uploadingNotice);
      const {path, mime} = picked;
      // Keeps what follows the last slash: "/tmp/a/cat.jpg" gives "cat.jpg". A path without a
      // slash gives an empty name.
      const [, photoName = ''] = /\/([^/]*)$/.exec(path) ?? [];
      return {photoName, photoData: `data:${mime};base64,${await files.readBase64(path)}`};
    } catch (error) {
      warn(`The picked picture can't be read: ${error}`);
      return nothingPicked;
    } finally {
      // Runs on every way out of the try, early returns included; otherwise the notice, which has
      // no close button, would stay.
      dispatch(removePrimaryNotification());
      keepAwake.deactivate(AWAKE_TAG);
    }
  }, [dispatch]);

  return {pickMedia};
};
