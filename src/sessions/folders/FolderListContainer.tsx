/*
 * Connects the folder list to the store, the service and the navigation. The place in the folders
 * comes from the context read by useFoldersProps, while the open state of the section and the
 * right to create folders come from the store. Creating a folder runs from the name dialog through
 * the request to a reload of the folders. The menu is a single FolderActionSheetContainer, reached
 * through a ref and passed down as an element.
 */
import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {userTenantPermissionSelector} from '@/core/permissions/permissionChecks';
import {TenantPermission} from '@/core/permissions/permissionCodes';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {onBackPress} from '@/platform/backButton';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {sessionsFoldersRequests} from '../requests/sessionsFoldersRequests';
import type {SessionsFolder} from '../state/sessionListRecords';
import {getSessionsFoldersRequest, setIsSessionFoldersOpen} from '../state/sessionsActions';
import {isSessionFoldersOpenSelector} from '../state/sessionsSelectors';
import {
  FolderActionSheetContainer,
  type FolderActionSheetHandle,
} from './FolderActionSheetContainer';
import {FoldersList} from './FoldersList';
import {useFoldersProps} from './foldersProps';

/** Inside a folder the phone's back button leads out of it first. */
const useBackOutOfFolder = (isInFolder: boolean, returnToMainFolder: () => void) =>
  useFocusEffect(
    useCallback(() => {
      // At the top level the effect returns nothing and no handler is registered, so the back
      // button keeps its usual meaning there.
      if (isInFolder) {
        // What onBackPress returns becomes the cleanup of the focus effect, which runs when the
        // screen loses focus or a dependency changes.
        return onBackPress(() => {
          returnToMainFolder();
          // By the convention of React Native's BackHandler, true marks the press as handled, so
          // the screen itself is not left.
          return true;
        });
      }
    }, [isInFolder, returnToMainFolder]),
  );

export const FolderListContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const folders = useFoldersProps();
  const isFoldersVisible = useAppSelector(isSessionFoldersOpenSelector);
  const mayCreateFolders = useAppSelector(
    userTenantPermissionSelector(TenantPermission.CreateFolders),
  );
  const [isCreateFolderVisible, showCreateFolder, hideCreateFolder] = useToggle();
  const [isCreatingFolder, setIsCreatingFolder] = useState(false);
  const actionSheet = useRef<FolderActionSheetHandle>(null);

  // The top level has the id null. The comparison is with null and not for truthiness, so every
  // numeric id, 0 included, counts as being inside a folder.
  useBackOutOfFolder(folders.currentFolder.id !== null, folders.returnToMainFolder);

  // The ref is read at the time of the press, so the dependencies can stay empty. The function
  // keeps its identity, which the memoized SessionFolderContainer relies on to skip renders.
  const openFolderActionSheet = useCallback(
    (folder: SessionsFolder) => actionSheet.current?.openActionSheet(folder),
    [],
  );

  // The parameter is spelled Name because the shorthand turns it into the field of the request.
  const createSessionFolder = useCallback(
    (Name: string) =>
      skipInOffline(async () => {
        setIsCreatingFolder(true);
        try {
          await apiFetch(sessionsFoldersRequests.createSessionsFolderRequest({Name}));
          // Opens the section only after a success; a failed attempt leaves it as the user had it.
          dispatch(setIsSessionFoldersOpen({isOpen: true}));
        } catch (failure) {
          dispatch(addNotification({text: getServiceMessage(failure)}));
        }
        // Also after a failure: it may be there, and only the answer was lost.
        dispatch(getSessionsFoldersRequest());
        // Reached on both paths, because the catch does not rethrow. The flag covers the create
        // call only, since the reload dispatched before it is not awaited.
        setIsCreatingFolder(false);
      }),
    [apiFetch, dispatch, skipInOffline],
  );

  return (
    <FoldersList
      {...folders}
      isFoldersVisible={isFoldersVisible}
      toggleFolders={() => dispatch(setIsSessionFoldersOpen({isOpen: !isFoldersVisible}))}
      isCreateFolderPermissionGranted={mayCreateFolders}
      isCreateFolderVisible={isCreateFolderVisible}
      isCreatingFolder={isCreatingFolder}
      openCreateFolderAlert={() => skipInOffline(showCreateFolder)}
      closeCreateFolderAlert={hideCreateFolder}
      createSessionFolder={createSessionFolder}
      onOpenFolderActionSheet={openFolderActionSheet}
      actionSheet={<FolderActionSheetContainer ref={actionSheet} />}
    />
  );
};
