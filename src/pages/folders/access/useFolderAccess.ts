import {useEffect, useMemo, useState} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {pageRequests} from '../../pageRequests';
import {UNABLE_TO_LOAD_PAGE_FOLDER_PERMISSIONS_MESSAGE} from '../../pagesMessages';
import {type PermissionEntry, readFolderAccess} from './folderAccess';

/** Loads who may open the folder whenever its dialog opens; nothing until then, or when it fails. */
export const useFolderAccess = (folderId: number, isPrivate: boolean, isVisible: boolean) => {
  const apiFetch = useApiFetch();
  const users = useAppSelector(currentContentUsersSelector);
  const currentUserId = useAppSelector(currentUserIdSelector);
  const [entries, setEntries] = useState<PermissionEntry[]>();
  const [isLoading, setIsLoading] = useState(true);

  // biome-ignore lint/correctness/useExhaustiveDependencies: with its privacy the rights have changed too
  useEffect(() => {
    if (!isVisible) {
      return;
    }
    let isCurrent = true;
    const load = async () => {
      try {
        const request = pageRequests.getUsersPageFolderPermissionsRequest({folderId});
        const {data} = await apiFetch(request);
        if (isCurrent) {
          setEntries(data as PermissionEntry[]);
        }
      } catch {
        if (isCurrent) {
          showAlert('', UNABLE_TO_LOAD_PAGE_FOLDER_PERMISSIONS_MESSAGE);
        }
      }
      if (isCurrent) {
        setIsLoading(false);
      }
    };
    // The last folder's rights must never be saved for this one.
    setEntries(undefined);
    setIsLoading(true);
    void load();
    return () => {
      isCurrent = false;
    };
  }, [apiFetch, folderId, isPrivate, isVisible]);

  // People change all the time: in a call each phone tells of its battery.
  const access = useMemo(
    () => entries && readFolderAccess(entries, users, currentUserId, isPrivate),
    [entries, users, currentUserId, isPrivate],
  );
  return {access, isLoading};
};
