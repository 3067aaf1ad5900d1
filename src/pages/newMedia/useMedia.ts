import {useMemo} from 'react';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {prepareNewMediaFile, setOpenCamera, uploadMediaFiles} from '@/core/actions/pageActions';
import {isDiskFull} from '@/core/files/temporaryMedia';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {
  checkDeviceCameraPermissions,
  checkDeviceGaleryPermissions,
  checkDeviceLidarPermissions,
  checkDeviceVideoCameraPermissions,
} from '@/core/permissions/devicePermissions';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppStore} from '@/core/store/hooks';
import {keepAwake} from '@/platform/keepAwake';
import {pictures} from '@/platform/pictures';
import type {PickedFile, PictureError} from '@/platform/pictures/types';
import {ofOwner} from '@/sync/ownedWork';
import {captureMapper, fileInfoListMapper, pdfMapper} from './newMediaFiles';

const PERMISSIONS_REFUSED_MESSAGE = "Permissions aren't granted";

const DISK_FULL_MESSAGE = "The phone's storage is full. Please free some space, then try again.";

const explain = (failure: unknown) => {
  if ((failure as PictureError).isPermissionMissing) {
    return PERMISSIONS_REFUSED_MESSAGE;
  }
  return isDiskFull(failure) ? DISK_FULL_MESSAGE : APP_DEFAULT_ERROR_MESSAGE;
};

/** The screen's own reason to stay on: a call or an upload has others. */
const PICK = 'media-pick';

/** The ways in which the user adds pages to a folder of the open session. */
export const useMedia = (currentFolderId: number | null, currentFolderName: string) => {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  return useMemo(() => {
    const folder = {currentFolderId, currentFolderName};
    /** For which session it is: another may be open by the time the phone hands a film over. */
    const getTarget = () => {
      const {contentId, documentId} = contentSelector(getState()) ?? {};
      return {...folder, contentId, documentId};
    };
    const say = (text: string) => dispatch(addNotification({text, notificationCloseButton: true}));

    const withPermission = async (check: () => Promise<boolean>, act: () => unknown) => {
      try {
        await ((await check()) ? act() : say(PERMISSIONS_REFUSED_MESSAGE));
      } catch (failure) {
        say(explain(failure));
      }
    };

    const capture = (check: () => Promise<boolean>, take: () => Promise<PickedFile | null>) =>
      withPermission(check, async () => {
        // Stored: a phone that is short of memory ends the app behind the camera.
        const target = getTarget();
        const {workOwner} = getState().session;
        dispatch(setOpenCamera({...target, since: Date.now()}));
        try {
          const file = await take();
          if (file) {
            dispatch(prepareNewMediaFile(captureMapper(file, target)));
          }
        } finally {
          dispatch(ofOwner(workOwner, setOpenCamera(null)));
        }
      });

    const scan = (lidarType: 'Obj' | 'PointCloud') =>
      withPermission(checkDeviceLidarPermissions, () =>
        navigateToRoute(routes.SessionLidar, {...folder, lidarType}),
      );

    /** Many films take their time to be handed over. */
    const pickMedia = async () => {
      const text = 'Your upload is about to start. Please, wait.';
      dispatch(addNotification({text, isPrimary: true, notificationCloseButton: false}));
      keepAwake.activate(PICK);
      try {
        return await pictures.pickFromGallery({multiple: true});
      } finally {
        keepAwake.deactivate(PICK);
        dispatch(removePrimaryNotification());
      }
    };

    return {
      takePhoto: () => capture(checkDeviceCameraPermissions, () => pictures.takePicture()),
      takeVideo: () => capture(checkDeviceVideoCameraPermissions, pictures.takeVideo),
      take3DObject: () => scan('Obj'),
      takePointCloud: () => scan('PointCloud'),
      selectMedia: () =>
        withPermission(checkDeviceGaleryPermissions, async () => {
          const target = getTarget();
          const files = await pickMedia();
          if (files) {
            dispatch(uploadMediaFiles(fileInfoListMapper(files, target)));
          }
        }),
      selectPDF: async () => {
        try {
          const target = getTarget();
          const file = await pictures.pickDocument('application/pdf');
          if (file) {
            dispatch(uploadMediaFiles([pdfMapper(file, target)]));
          }
        } catch (failure) {
          console.error('No document was picked', failure);
          say(explain(failure));
        }
      },
    };
  }, [dispatch, getState, currentFolderId, currentFolderName]);
};

export type MediaWays = ReturnType<typeof useMedia>;
