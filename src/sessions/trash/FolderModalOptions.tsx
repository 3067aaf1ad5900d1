import {FolderPermission} from '@/core/permissions/permissionCodes';
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {HasUserFolderPermission} from '../folders/HasUserFolderPermission';
import type {SessionsFolder} from '../state/sessionListRecords';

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
      <ActionSheetModalItem title="Delete" icon={communityIcon('delete')} onPress={deleteFolder} />
      <ActionSheetModalItem
        title="Restore"
        icon={communityIcon('delete-restore')}
        onPress={restoreFolder}
      />
    </HasUserFolderPermission>
  </ActionSheetModal>
);
