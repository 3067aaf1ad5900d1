import {FolderPermission} from '@/core/permissions/permissionCodes';
import {SetNameAlert} from '@/folders';
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {SessionsFolder} from '../state/sessionListRecords';
import {HasUserFolderPermission} from './HasUserFolderPermission';

type FolderActionSheetProps = {
  folder?: SessionsFolder;
  isActionSheetVisible: boolean;
  closeFolderActionSheet: () => void;
  isRenameAlertVisible: boolean;
  openRenameAlert: () => void;
  closeRenameAlert: () => void;
  renameFolder: (name: string) => void;
  openAddUserMenu: () => void;
  openEditUserMenu: () => void;
  removeFolder: () => void;
  onPressLeaveFolder: () => void;
};

export const FolderActionSheet = ({
  folder,
  isActionSheetVisible,
  closeFolderActionSheet,
  isRenameAlertVisible,
  openRenameAlert,
  closeRenameAlert,
  renameFolder,
  openAddUserMenu,
  openEditUserMenu,
  removeFolder,
  onPressLeaveFolder,
}: FolderActionSheetProps) => {
  const rights = folder?.userFolderPermissionsLevel;
  return (
    <>
      <ActionSheetModal
        sheetHeaderTitle={folder?.name}
        isVisible={isActionSheetVisible}
        closeActionSheetModal={closeFolderActionSheet}
      >
        <HasUserFolderPermission
          userFolderPermissionsLevel={rights}
          permission={FolderPermission.DeleteAbility}
        >
          <ActionSheetModalItem
            title="Delete"
            icon={communityIcon('delete-outline')}
            onPress={removeFolder}
          />
          <ActionSheetModalItem
            title="Rename"
            icon={communityIcon('pencil-outline')}
            onPress={openRenameAlert}
          />
        </HasUserFolderPermission>
        <HasUserFolderPermission
          userFolderPermissionsLevel={rights}
          permission={FolderPermission.AddUsers}
        >
          <ActionSheetModalItem
            title="Add users"
            icon={communityIcon('account-plus')}
            onPress={openAddUserMenu}
          />
        </HasUserFolderPermission>
        {folder?.isFolderShared && (
          <HasUserFolderPermission
            userFolderPermissionsLevel={rights}
            permission={FolderPermission.EditUsers}
          >
            <ActionSheetModalItem
              title="Edit users"
              icon={communityIcon('account-multiple')}
              onPress={openEditUserMenu}
            />
          </HasUserFolderPermission>
        )}
        <HasUserFolderPermission
          userFolderPermissionsLevel={rights}
          permission={FolderPermission.LeaveAbility}
        >
          <ActionSheetModalItem
            title="Leave"
            icon={communityIcon('run')}
            onPress={onPressLeaveFolder}
          />
        </HasUserFolderPermission>
      </ActionSheetModal>
      <SetNameAlert
        isVisible={isRenameAlertVisible}
        onSubmitFolderName={renameFolder}
        onClose={closeRenameAlert}
      />
    </>
  );
};
