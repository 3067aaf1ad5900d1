/*
 * Shows the folders that lie in the current one, lets the user create more and opens a menu for a
 * chosen folder. useMediaFoldersProps supplies the folders and the way into them. Creation goes
 * from the name alert through useAddContentFolder to the service, after which the folders are
 * reloaded. The items share one action sheet, reached through a ref, instead of mounting a menu
 * each.
 */
import {useCallback, useRef, useState} from 'react';
import {StyleSheet} from 'react-native';
import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentFolder} from '@/core/records/mediaFolder';
import {
  contentSelector,
  isActionBlockedByPresenterSelector,
} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {FolderItem, FoldersHeader, FoldersSection, SetNameAlert} from '@/folders';
import MenuIcon from '@/ui/components/display/MenuIcon';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {useMediaFoldersProps} from '../list/mediaFoldersProps';
import {pageRequests} from '../pageRequests';
import {
  FolderItemActionSheetContainer,
  type FolderItemActionSheetHandle,
} from './FolderItemActionSheetContainer';
import {useReloadFolders} from './useReloadFolders';

/** Asks for a folder in the current one. */
const useAddContentFolder = (parentId: number | null) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const reloadFolders = useReloadFolders();
  const [isCreating, setIsCreating] = useState(false);
  const addContentFolder = (name: string) =>
    skipInOffline(async () => {
      // Without a session content there is nothing to attach the folder to, so this ends quietly
      // before isCreating is raised.
      if (contentId === undefined) {
        return;
      }
      setIsCreating(true);
      try {
        await apiFetch(pageRequests.createContentFolderRequest({name, contentId, parentId}));
      } catch (failure) {
        // The failure is caught here so that the steps below still run; otherwise isCreating would
        // stay true.
        dispatch(addNotification({text: getServiceMessage(failure)}));
      }
      // Also after a failure: it may be there, and only the answer was lost.
      reloadFolders();
      setIsCreating(false);
    });
  return {addContentFolder, isCreating};
};

/** The folders above the pages, and where the user stands in them. */
export const PageFolderListContainer = () => {
  const folders = useMediaFoldersProps();
  const {skipInOffline} = useOffline();
  const mayAddContent = useAppSelector(
    userSessionPermissionSelector(SessionPermission.AddGalleryContent),
  );
  const isBlockedByPresenter = useAppSelector(isActionBlockedByPresenterSelector);
  const [isFoldersVisible, setIsFoldersVisible] = useState(false);
  const [isCreateVisible, openCreateAlert, closeCreateAlert] = useToggle();
  const actionSheet = useRef<FolderItemActionSheetHandle>(null);
  // A parent of null stands for the top level, where no folder is open.
  const {addContentFolder, isCreating} = useAddContentFolder(folders?.currentFolder.id ?? null);

  // The ref is read at the press and not while rendering, so it needs no place among the
  // dependencies. The callback changes only when openFolder does.
  const renderFolder = useCallback(
    (folder: ContentFolder) => (
      <FolderItem
        key={folder.id}
        folder={folder}
        openFolder={folders?.openFolder}
        actionSheet={
          <MenuIcon
            name="dots-vertical"
            onPress={() => actionSheet.current?.openActionSheet(folder)}
            accessibilityLabel={`Menu of folder ${folder.name}`.trim()}
            containerStyle={styles.menu}
          />
        }
      />
    ),
    [folders?.openFolder],
  );

  // This has to come after all the hooks above, because the same hooks must run whether there are
  // folders or not.
  if (!folders) {
    return null;
  }
  // When this is false, createFolder is undefined rather than a function that does nothing.
  const mayCreate = mayAddContent && !isBlockedByPresenter;
  return (
    <>
      {folders.currentFolder.id !== null && <FoldersHeader {...folders} />}
      <FoldersSection
        folders={folders.currentFolderList}
        isOpen={isFoldersVisible}
        toggle={() => setIsFoldersVisible(isVisible => !isVisible)}
        createFolder={mayCreate ? () => skipInOffline(openCreateAlert) : undefined}
        isCreating={isCreating}
        renderFolder={renderFolder}
      />
      <SetNameAlert
        title="Create new folder"
        isVisible={isCreateVisible}
        onSubmitFolderName={name => {
          // Unfolds the section first, so that the new folder is in view once the reload brings
          // it.
          setIsFoldersVisible(true);
          addContentFolder(name);
        }}
        onClose={closeCreateAlert}
      />
      <FolderItemActionSheetContainer ref={actionSheet} />
    </>
  );
};

const styles = StyleSheet.create({menu: {width: 44, height: 44, marginRight: -10}});
