import {useAppDispatch} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {sessionsTrashRequests} from '../requests/sessionsTrashRequests';
import type {SessionsFolder} from '../state/sessionListRecords';
import {getSessionsFoldersRequest, updateSessions} from '../state/sessionsActions';
import {useConfirmedRequest} from './useConfirmedRequest';

const failureMessage = 'Something went wrong. Please try later.';

/** What can be done with a folder in the trash. */
export const useFolderModalOptions = (
  selectedFolder: SessionsFolder | undefined,
  removeFolder: (folderId: number) => void,
  reload: () => void,
) => {
  const dispatch = useAppDispatch();
  const send = useConfirmedRequest();
  const {skipInOffline} = useOffline();

  const restoreFolder = (folder = selectedFolder) =>
    folder &&
    skipInOffline(async () => {
      const {id: folderId, name} = folder;
      const isRestored = await send({
        question: `Are you sure you want to restore "${name}" folder?`,
        request: sessionsTrashRequests.restoreFolderRequest({folderId}),
        failureMessage,
        reload,
      });
      if (isRestored) {
        removeFolder(folderId);
        dispatch(updateSessions());
        dispatch(getSessionsFoldersRequest());
      }
    });

  const deleteFolderPermanently = () =>
    selectedFolder &&
    skipInOffline(async () => {
      const {id: folderId, name} = selectedFolder;
      const isDeleted = await send({
        question: `Are you sure you want to delete "${name}" folder forever?`,
        request: sessionsTrashRequests.deleteFolderPermanentlyRequest({folderId}),
        failureMessage,
        reload,
      });
      if (isDeleted) {
        removeFolder(folderId);
      }
    });

  return {restoreFolder, deleteFolderPermanently};
};
