import {useCallback, useEffect, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {sessionsTrashRequests} from '../requests/sessionsTrashRequests';
import type {SessionsFolder} from '../state/sessionListRecords';
import {deletedFolderMapper, type ServerDeletedFolder} from './deletedFolderMapper';

/** The folders in the trash, asked for when it opens and when the mode of working changes. */
export const useDeletedFolders = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();
  const [folders, setFolders] = useState<SessionsFolder[]>([]);
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt asks anew
  useEffect(() => {
    if (isOfflineMode) {
      dispatch(addNotification({text: UNAVAILABLE_ACTION_MESSAGE}));
      return;
    }
    let isWanted = true;
    apiFetch(sessionsTrashRequests.getDeletedFoldersRequest()).then(
      ({data}) => {
        if (isWanted) {
          setFolders((data as ServerDeletedFolder[]).map(deletedFolderMapper));
        }
      },
      (failure: unknown) => console.warn('The deleted folders were not loaded', failure),
    );
    return () => {
      isWanted = false;
    };
  }, [apiFetch, dispatch, isOfflineMode, attempt]);

  const removeFolder = useCallback(
    (folderId: number) => setFolders(all => all.filter(({id}) => id !== folderId)),
    [],
  );

  const reloadFolders = useCallback(() => setAttempt(number => number + 1), []);

  return {folders, removeFolder, reloadFolders};
};
