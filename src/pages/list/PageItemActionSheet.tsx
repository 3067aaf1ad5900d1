/*
 * Draws the menu of one page and, beside it, the dialog that picks a folder to move the page to.
 * It decides nothing itself: visibility, rights and the work behind each item come in as props.
 * The dialog is a sibling of the sheet with its own visibility flag, so it can stay open while the
 * sheet is closed.
 */
import type {ContentFolder} from '@/core/records/mediaFolder';
import {type MainFolder, MoveToAlert} from '@/folders';
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';

type PageItemActionSheetProps = {
  pageName: string;
  isVisible: boolean;
  closeActionSheet: () => void;
  /**
   * Blocks the answers item alone; the other rights flag has no say in it.
   */
  isDisabledToOpenPageAnswers: boolean;
  /**
   * Blocks deleting and moving. Discussion and information stay open to those who may not change
   * the page.
   */
  isDisabledPageInteractions: boolean;
  navigateToPageAnswers: () => void;
  navigateToDiscuss: () => void;
  navigateToInfoPage: () => void;
  askRemovePage: () => void;
  isMoveToVisible: boolean;
  openMoveTo: () => void;
  closeMoveTo: () => void;
  /**
   * Serves both as the choices in the dialog and as a condition: with no folders in it, "Move To"
   * is disabled even for those who may change the page.
   */
  folderList: ContentFolder[];
  currentFolderId: number | null;
  /**
   * May also receive the main folder, which isn't part of folderList's type.
   */
  onSubmitMoveToFolder: (folder: ContentFolder | MainFolder) => void;
};

export const PageItemActionSheet = (props: PageItemActionSheetProps) => (
  <>
    <ActionSheetModal
      sheetHeaderTitle={props.pageName}
      isVisible={props.isVisible}
      closeActionSheetModal={props.closeActionSheet}
    >
      <ActionSheetModalItem
        title="Open page answers"
        icon={communityIcon('comment-check-outline')}
        onPress={props.navigateToPageAnswers}
        disabled={props.isDisabledToOpenPageAnswers}
      />
      <ActionSheetModalItem
        title="Open page discussion"
        icon={communityIcon('message-text-outline')}
        onPress={props.navigateToDiscuss}
      />
      <ActionSheetModalItem
        title="Delete"
        icon={communityIcon('delete-outline')}
        onPress={props.askRemovePage}
        disabled={props.isDisabledPageInteractions}
      />
      <ActionSheetModalItem
        title="Move To"
        icon={communityIcon('folder-move-outline')}
        onPress={props.openMoveTo}
        disabled={props.isDisabledPageInteractions || props.folderList.length === 0}
      />
      <ActionSheetModalItem
        title="Show page information"
        icon={communityIcon('information-outline')}
        onPress={props.navigateToInfoPage}
      />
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
