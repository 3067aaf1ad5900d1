/*
 * Draws the menu of a session and, beside it, the dialog for moving the session to a folder. Which
 * items appear is decided by flags from the caller, and each press goes back through a callback.
 * The menu and the dialog have separate visibility flags, so the caller controls the change from
 * one to the other.
 */
import {type MainFolder, MoveToAlert} from '@/folders';
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {SessionsFolder} from '../state/sessionListRecords';

type SessionActionSheetProps = {
  title: string;
  isSessionActionSheetVisible: boolean;
  closeSessionActionSheet: () => void;
  isDeletePermissionGranted: boolean;
  deleteSession: () => void;
  isLeavePermissionGranted: boolean;
  leaveSession: () => void;
  /**
   * Decides whether "Move To" is there at all, while isMoveToEnabled decides whether it can be
   * pressed. A user with the right but no folder to move to sees the item disabled.
   */
  isMoveToPermissionGranted: boolean;
  /** There is a folder that the session could go to. */
  isMoveToEnabled: boolean;
  /**
   * Independent of isSessionActionSheetVisible. MoveToAlert is a sibling of the sheet and not its
   * child, so it can stay open once the sheet has closed.
   */
  isMoveToVisible: boolean;
  openMoveTo: () => void;
  closeMoveTo: () => void;
  folderList: SessionsFolder[];
  currentFolderId: number | null;
  /**
   * The target may also be the main folder and not just one from folderList, so the handler has to
   * cope with both types.
   */
  onSubmitMoveToFolder: (folder: SessionsFolder | MainFolder) => void;
  isAlertHostAvailable: boolean;
  alertHost: () => void;
};

/**
 * The flags are independent of each other. With only isLeavePermissionGranted and
 * isAlertHostAvailable set, for instance, the menu holds "Leave" and "Alert Host"; with none set,
 * just the title remains.
 */
export const SessionActionSheet = (props: SessionActionSheetProps) => (
  <>
    <ActionSheetModal
      sheetHeaderTitle={props.title}
      isVisible={props.isSessionActionSheetVisible}
      closeActionSheetModal={props.closeSessionActionSheet}
    >
      {props.isDeletePermissionGranted && (
        <ActionSheetModalItem
          title="Delete"
          icon={communityIcon('delete-outline')}
          onPress={props.deleteSession}
        />
      )}
      {props.isLeavePermissionGranted && (
        <ActionSheetModalItem
          title="Leave"
          icon={communityIcon('run')}
          onPress={props.leaveSession}
        />
      )}
      {props.isMoveToPermissionGranted && (
        <ActionSheetModalItem
          title="Move To"
          icon={communityIcon('folder-move-outline')}
          onPress={props.openMoveTo}
          disabled={!props.isMoveToEnabled}
        />
      )}
      {props.isAlertHostAvailable && (
        <ActionSheetModalItem
          title="Alert Host"
          icon={communityIcon('account-alert')}
          onPress={props.alertHost}
        />
      )}
    </ActionSheetModal>
    <MoveToAlert
      isVisible={props.isMoveToVisible}
      currentFolderId={props.currentFolderId}
      folderList={props.folderList}
      onSubmitFolder={props.onSubmitMoveToFolder}
      onClose={props.closeMoveTo}
    />
  </>
);
