/*
 * Turns a folder picked in the list into a working menu: it decides what the user may do, asks
 * before deleting, sends the request and reloads the folders. The list calls openActionSheet
 * through a ref, the toggle hands that folder on, and SheetOfFolder is mounted for it with its own
 * toggles for the rename and access dialogs. Deleting and renaming share one path, which reports a
 * failure and reloads in either case. The drawing is left to FolderItemActionSheet.
 */
import {type Ref, useImperativeHandle} from 'react';
import type {ApiRequest} from '@/core/api/apiTypes';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import type {ContentFolder} from '@/core/records/mediaFolder';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {pageListSelector} from '@/core/selectors/pageSelectors';
import {
  contentFoldersSelector,
  contentSelector,
  isActionBlockedByPresenterSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {pageRequests} from '../pageRequests';
import {FolderItemActionSheet} from './FolderItemActionSheet';
import {useReloadFolders} from './useReloadFolders';

export type FolderItemActionSheetHandle = {openActionSheet: (folder: ContentFolder) => void};

/** Who made a folder may change it as long as nobody else has put a page there. */
const useMayChange = ({id, userId: makerId}: ContentFolder) => {
  const userId = useAppSelector(currentUserIdSelector);
  const mayChangeAll = useAppSelector(
    userSessionPermissionSelector(SessionPermission.DeleteAndRenameAllGalleryContent),
  );
  const mayChangeOwn = useAppSelector(
    userSessionPermissionSelector(SessionPermission.DeleteOwnGalleryContent),
  );
  const isBlockedByPresenter = useAppSelector(isActionBlockedByPresenterSelector);
  // Only pages that lie directly in this folder count, and without pages this is false. Say user 7
  // made folder 12 and user 9 put a page there: this is true, so isOwn is false and only
  // mayChangeAll still lets user 7 change the folder.
  const hasPagesOfOthers = useAppSelector(state =>
    pageListSelector(state).some(
      ({folderId, owner}) => folderId === id && owner.ownerId !== userId,
    ),
  );
  const isOwn = makerId === userId && !hasPagesOfOthers;
  // The presenter's block holds back the maker of a folder, not those who may change everything.
  return mayChangeAll || (mayChangeOwn && !isBlockedByPresenter && isOwn);
};

const SheetOfFolder = ({
  folder,
  ...sheet
}: {
  folder: ContentFolder;
  isActionSheetVisible: boolean;
  closeActionSheet: () => void;
}) => {
  const apiFetch = useApiFetch();
  const reloadFolders = useReloadFolders();
  const {skipInOffline} = useOffline();
  const userId = useAppSelector(currentUserIdSelector);
  const isOwner = useAppSelector(contentSelector)?.ownerId === userId;
  const {isPageFolderAuthorizationEnabled} = useAppSelector(tenantSettingsSelector);
  // Its privacy may have changed since the menu was opened.
  const current = useAppSelector(contentFoldersSelector).find(({id}) => id === folder.id);
  const [isRenameAlertVisible, openRenameAlert, closeRenameAlert] = useToggle();
  const [isAccessModalVisible, openAccessModal, closeAccessModal] = useToggle();
  const {id: folderId} = folder;

  // A failed request ends here in an alert titled after the action, so callers need no catch of
  // their own.
  const send = async (title: string, request: ApiRequest) => {
    try {
      await apiFetch(request);
    } catch (failure) {
      showAlert(title, getServiceMessage(failure));
    }
    reloadFolders();
  };

  const askRemoveFolder = () =>
    skipInOffline(async () => {
      // Nothing is sent unless the user agrees; renaming has no such question, as typing the name
      // is enough.
      if (await askUser({message: 'The folder will be deleted.'})) {
        await send('Delete folder', pageRequests.removeContentFolderRequest({folderId}));
      }
    });

  // useMayChange is a hook although it stands among the props, so an early return above this line
  // would break the order of hooks. Access is managed only by the owner of the session's content,
  // only for folders without a parent, and only when the tenant setting is on.
  return (
    <FolderItemActionSheet
      {...sheet}
      folderId={folderId}
      actionSheetTitle={folder.name}
      isFolderPrivate={Boolean((current ?? folder).isPrivate)}
      isFolderInteractionsDisabled={!useMayChange(folder)}
      isManageAccessVisible={
        isOwner && Boolean(isPageFolderAuthorizationEnabled) && !folder.parentId
      }
      askRemoveFolder={askRemoveFolder}
      isRenameAlertVisible={isRenameAlertVisible}
      openRenameAlert={() => skipInOffline(openRenameAlert)}
      closeRenameAlert={closeRenameAlert}
      renameFolder={name =>
        skipInOffline(() =>
          send('Rename folder', pageRequests.renameContentFolderRequest({folderId, name})),
        )
      }
      isAccessModalVisible={isAccessModalVisible}
      openAccessModal={() => skipInOffline(openAccessModal)}
      closeAccessModal={closeAccessModal}
    />
  );
};

/** One menu for all folders of the list; the list opens it for one of them. */
export const FolderItemActionSheetContainer = ({ref}: {ref: Ref<FolderItemActionSheetHandle>}) => {
  // The folder is undefined until the menu is first opened, and nothing is mounted before that.
  const [isVisible, openActionSheet, closeActionSheet, folder] = useToggle<ContentFolder>();
  useImperativeHandle(ref, () => ({openActionSheet}), [openActionSheet]);
  return (
    folder && (
      <SheetOfFolder
        folder={folder}
        isActionSheetVisible={isVisible}
        closeActionSheet={closeActionSheet}
      />
    )
  );
};
