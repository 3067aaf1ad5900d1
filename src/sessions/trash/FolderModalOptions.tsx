import {FolderPermission} from '@/core/permissions/permissionCodes';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {HasUserFolderPermission} from '../folders/HasUserFolderPermission';
import type {SessionsFolder} from '../sessionListRecords';

type FolderModalOptionsProps = {
  selectedFolder?: SessionsFolder;
  isFolderActionSheetVisible: boolean;
  onCloseFolderActionSheet: () => void;
  deleteFolder: () => void;
  restoreFolder: () => void;
};

export const FolderModalOptions = ({
  selectedFolder,
  isFolderActionSheetVisible,
  onCloseFolderActionSheet,
  deleteFolder,
  restoreFolder,
}: FolderModalOptionsProps) => (
  <ActionSheetModal
    sheetHeaderTitle={selectedFolder?.name}
    isVisible={isFolderActionSheetVisible}
    closeActionSheetModal={onCloseFolderActionSheet}
  >
    <HasUserFolderPermission
      userFolderPermissionsLevel={selectedFolder?.userFolderPermissionsLevel}
      permission={FolderPermission.DeleteAbility}
    >
      <ActionSheetModalItem
        title="Delete"
        icon={{type: 'material-community', name: 'delete'}}
        onPress={deleteFolder}
      />
      <ActionSheetModalItem
        title="Restore"
        icon={{type: 'material-community', name: 'delete-restore'}}
        onPress={restoreFolder}
      />
    </HasUserFolderPermission>
  </ActionSheetModal>
);
