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

const NOT_READ_MESSAGE =
  'Not every chosen file could be read, so none was added. Files that are kept in the cloud need a good network.';

const explain = (failure: unknown, otherwise = APP_DEFAULT_ERROR_MESSAGE) => {
  if ((failure as PictureError).isPermissionMissing) {
    return PERMISSIONS_REFUSED_MESSAGE;
  }
  return isDiskFull(failure) ? DISK_FULL_MESSAGE : otherwise;
};

const HANDING_OVER_MESSAGE =
  'The phone is still getting your last files ready. Please, try again in a moment. If this goes on, close the app and open it again.';

/** The screen's own reason to stay on: a call or an upload has others. */
const PICK = 'media-pick';

const PICK_MESSAGE = 'Your upload is about to start. Please, wait.';
const LONGEST_WAIT = 10_000;

/** The ways in which the user adds pages to a folder of the open session, or there to a question. */
export const useMedia = (
  currentFolderId: number | null,
  currentFolderName: string,
  questionId?: number | null,
) => {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  return useMemo(() => {
    const folder = {currentFolderId, currentFolderName, questionId};
    /** For which session it is: another may be open by the time the phone hands a film over. */
    const getTarget = () => {
      const {contentId, documentId} = contentSelector(getState()) ?? {};
      return {...folder, contentId, documentId};
    };
    const say = (text: string) => dispatch(addNotification({text, notificationCloseButton: true}));

    const withPermission = async (
      check: () => Promise<boolean>,
      act: () => unknown,
      otherwise?: string,
    ) => {
      if (pictures.isHandingOver()) {
        say(HANDING_OVER_MESSAGE);
        return;
      }
      try {
        await ((await check()) ? act() : say(PERMISSIONS_REFUSED_MESSAGE));
      } catch (failure) {
        say(explain(failure, otherwise));
      }
    };

    const capture = (check: () => Promise<boolean>, take: () => Promise<PickedFile | null>) =>
      withPermission(check, async () => {
        // Stored: a phone that is short of memory ends the app behind the camera.
        const target = getTarget();
        const {workOwner} = getState().session;
        dispatch(setOpenCamera({...target, since: Date.now()}));
        let file: PickedFile | null = null;
        try {
          file = await take();
        } finally {
          const outcome = file
            ? prepareNewMediaFile(captureMapper(file, target))
            : setOpenCamera(null);
          dispatch(ofOwner(workOwner, outcome));
        }
      });

    const scan = (lidarType: 'Obj' | 'PointCloud') =>
      withPermission(checkDeviceLidarPermissions, () =>
        navigateToRoute(routes.SessionLidar, {...getTarget(), lidarType}),
      );

    const isWaiting = () => getState().notifications.primaryNotification?.text === PICK_MESSAGE;

    /**
     * Many films take their time to be handed over, and what lies in the cloud may take minutes: nobody
     * has to wait for that.
     */
    const pick = async <Picked>(open: () => Promise<Picked>) => {
      const notice = {text: PICK_MESSAGE, isPrimary: true};
      dispatch(addNotification({...notice, notificationCloseButton: false}));
      keepAwake.activate(PICK);
      const timer = setTimeout(() => {
        if (isWaiting()) {
          dispatch(addNotification({...notice, closeTitle: 'Continue in background'}));
        }
      }, LONGEST_WAIT);
      try {
        const picked = await open();
        return {picked, isLate: !isWaiting()};
      } finally {
        clearTimeout(timer);
        keepAwake.deactivate(PICK);
        if (isWaiting()) {
          dispatch(removePrimaryNotification());
        }
      }
    };

    return {
      takePhoto: () => capture(checkDeviceCameraPermissions, () => pictures.takePicture()),
      takeVideo: () => capture(checkDeviceVideoCameraPermissions, pictures.takeVideo),
      take3DObject: () => scan('Obj'),
      takePointCloud: () => scan('PointCloud'),
      selectMedia: () =>
        withPermission(
          checkDeviceGaleryPermissions,
          async () => {
            const target = getTarget();
            const {workOwner} = getState().session;
            const {picked, isLate} = await pick(() => pictures.pickFromGallery({multiple: true}));
            // Another user may be signed in by now, and has nothing to do with them.
            if (picked && getState().session.workOwner === workOwner) {
              dispatch(uploadMediaFiles(fileInfoListMapper(picked, {...target, isLate})));
            }
          },
          NOT_READ_MESSAGE,
        ),
      selectPDF: async () => {
        try {
          const target = getTarget();
          const {workOwner} = getState().session;
          const {picked, isLate} = await pick(() => pictures.pickDocument('application/pdf'));
          if (picked && getState().session.workOwner === workOwner) {
            dispatch(uploadMediaFiles([pdfMapper(picked, {...target, isLate})]));
          }
        } catch (failure) {
          console.error('No document was picked', failure);
          say(explain(failure));
        }
      },
    };
  }, [dispatch, getState, currentFolderId, currentFolderName, questionId]);
};

export type MediaWays = ReturnType<typeof useMedia>;
