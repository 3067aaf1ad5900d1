/*
 * Holds the state of a folder menu and of what opens from it: the rename dialog and the pages for
 * adding and editing users. The parent calls openActionSheet through the ref with a folder, and
 * useToggle gives that folder back as its fourth value. From there it feeds useFolderActions, the
 * sheet itself and the folderId of both people modals. Opening any of the three follow-up dialogs
 * goes through skipInOffline first.
 */
import {type Ref, useImperativeHandle} from 'react';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import type {SessionsFolder} from '../state/sessionListRecords';
import {FolderActionSheet} from './FolderActionSheet';
import {EditUsersModalContainer} from './people/EditUsersModalContainer';
import {InviteToSessionFolderModalContainer} from './people/InviteToSessionFolderModalContainer';
import {useFolderActions} from './useFolderActions';

export type FolderActionSheetHandle = {openActionSheet: (folder: SessionsFolder) => void};

/** Until the sheet is first opened it has no folder. */
const noFolder = {id: 0, name: ''};

/** One menu for all folders of a list; the list opens it for one of them. */
export const FolderActionSheetContainer = ({ref}: {ref: Ref<FolderActionSheetHandle>}) => {
  const {skipInOffline} = useOffline();
  const [isActionSheetVisible, openActionSheet, closeFolderActionSheet, folder] =
    useToggle<SessionsFolder>();
  const [isAddMenuVisible, openAddUserMenu, closeAddUserMenu] = useToggle();
  const [isEditMenuVisible, openEditUserMenu, closeEditUserMenu] = useToggle();
  const [isRenameAlertVisible, openRenameAlert, closeRenameAlert] = useToggle();
  // The handle exposes the opener alone, so the parent needs no visibility state of its own and
  // does not render again when the menu opens.
  useImperativeHandle(ref, () => ({openActionSheet}), [openActionSheet]);
  // Hooks have to run in every render, so the actions are built even while folder is still unset,
  // with noFolder in its place.
  const actions = useFolderActions(folder ?? noFolder);
  return (
    <>
      <FolderActionSheet
        {...actions}
        folder={folder}
        isActionSheetVisible={isActionSheetVisible}
        closeFolderActionSheet={closeFolderActionSheet}
        isRenameAlertVisible={isRenameAlertVisible}
        openRenameAlert={() => skipInOffline(openRenameAlert)}
        closeRenameAlert={closeRenameAlert}
        openAddUserMenu={() => skipInOffline(openAddUserMenu)}
        openEditUserMenu={() => skipInOffline(openEditUserMenu)}
      />
      {folder && (
        <>
          <InviteToSessionFolderModalContainer
            isVisible={isAddMenuVisible}
            folderId={folder.id}
            close={closeAddUserMenu}
          />
          <EditUsersModalContainer
            isVisible={isEditMenuVisible}
            folderId={folder.id}
            close={closeEditUserMenu}
          />
        </>
      )}
    </>
  );
};
