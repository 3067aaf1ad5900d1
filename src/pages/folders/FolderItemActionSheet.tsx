/*
 * Draws the menu of one folder together with the two dialogs it leads to, the name alert and the
 * access dialog. It keeps no state: what is visible comes in through the props, and presses go
 * back out through callbacks. The three stand side by side in a fragment, so neither dialog is
 * mounted inside the sheet and both can show once it has closed.
 */
import {SetNameAlert} from '@/folders';
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import {PageFolderAccessModalContainer} from './access/PageFolderAccessModalContainer';

type FolderItemActionSheetProps = {
  folderId: number;
  actionSheetTitle: string;
  isFolderPrivate: boolean;
  isActionSheetVisible: boolean;
  closeActionSheet: () => void;
  /**
   * Passed to all the items alike; they stay in the menu, but as disabled ones.
   */
  isFolderInteractionsDisabled: boolean;
  askRemoveFolder: () => void;
  isRenameAlertVisible: boolean;
  openRenameAlert: () => void;
  closeRenameAlert: () => void;
  renameFolder: (name: string) => void;
  /**
   * Decides whether the item is there at all. A user who sees it may still find it disabled by
   * isFolderInteractionsDisabled.
   */
  isManageAccessVisible: boolean;
  isAccessModalVisible: boolean;
  openAccessModal: () => void;
  closeAccessModal: () => void;
};

export const FolderItemActionSheet = (props: FolderItemActionSheetProps) => (
  <>
    <ActionSheetModal
      sheetHeaderTitle={props.actionSheetTitle}
      isVisible={props.isActionSheetVisible}
      closeActionSheetModal={props.closeActionSheet}
    >
      <ActionSheetModalItem
        title="Delete"
        icon={communityIcon('delete-outline')}
        onPress={props.askRemoveFolder}
        disabled={props.isFolderInteractionsDisabled}
      />
      <ActionSheetModalItem
        title="Rename"
        icon={communityIcon('pencil-outline')}
        onPress={props.openRenameAlert}
        disabled={props.isFolderInteractionsDisabled}
      />
      {props.isManageAccessVisible && (
        <ActionSheetModalItem
          title="Manage access"
          icon={communityIcon('folder-eye-outline')}
          onPress={props.openAccessModal}
          disabled={props.isFolderInteractionsDisabled}
        />
      )}
    </ActionSheetModal>
    <SetNameAlert
      isVisible={props.isRenameAlertVisible}
      onSubmitFolderName={props.renameFolder}
      onClose={props.closeRenameAlert}
    />
    <PageFolderAccessModalContainer
      isVisible={props.isAccessModalVisible}
      isPrivate={props.isFolderPrivate}
      folderId={props.folderId}
      onClose={props.closeAccessModal}
    />
  </>
);
