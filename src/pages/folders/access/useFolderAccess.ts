import {useEffect, useState} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {pageRequests} from '../../pageRequests';
import {UNABLE_TO_LOAD_PAGE_FOLDER_PERMISSIONS_MESSAGE} from '../../pagesMessages';
import {type FolderAccess, type PermissionEntry, readFolderAccess} from './folderAccess';

/** Loads who may open the folder whenever its dialog opens; nothing until then, or when it fails. */
export const useFolderAccess = (folderId: number, isPrivate: boolean, isVisible: boolean) => {
  const apiFetch = useApiFetch();
  const users = useAppSelector(currentContentUsersSelector);
  const currentUserId = useAppSelector(currentUserIdSelector);
  const [access, setAccess] = useState<FolderAccess>();
  const [isLoading, setIsLoading] = useState(true);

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
          setAccess(readFolderAccess(data as PermissionEntry[], users, currentUserId, isPrivate));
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
    setAccess(undefined);
    setIsLoading(true);
    void load();
    return () => {
      isCurrent = false;
    };
  }, [apiFetch, folderId, isPrivate, isVisible, users, currentUserId]);

  return {access, isLoading};
};
