/*
 * Offers four choices for the trash in a bottom sheet and passes each press to a callback. It
 * knows neither pages nor folders, so the same sheet serves both.
 */
import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';

type TrashActionSheetProps = {
  title: string;
  isVisible: boolean;
  close: () => void;
  /**
   * Takes no argument: the caller binds the page or folder beforehand, and it must be the one
   * named in the title.
   */
  deleteItem: () => void;
  restoreItem: () => void;
  /**
   * Not limited to the item in the title, though it is reached through that item's menu.
   */
  deleteAll: () => void;
  restoreAll: () => void;
};

/** What can be done with one thing in the trash, and with all of them. */
export const TrashActionSheet = (props: TrashActionSheetProps) => (
  <ActionSheetModal
    sheetHeaderTitle={props.title}
    isVisible={props.isVisible}
    closeActionSheetModal={props.close}
  >
    <ActionSheetModalItem
      title="Delete"
      icon={communityIcon('delete')}
      onPress={props.deleteItem}
    />
    <ActionSheetModalItem
      title="Restore"
      icon={communityIcon('delete-restore')}
      onPress={props.restoreItem}
    />
    <ActionSheetModalItem
      title="Delete all"
      icon={communityIcon('delete-forever')}
      onPress={props.deleteAll}
    />
    <ActionSheetModalItem
      title="Restore all"
      icon={communityIcon('file-restore')}
      onPress={props.restoreAll}
    />
  </ActionSheetModal>
);
