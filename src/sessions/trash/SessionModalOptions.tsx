import {communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {SessionListEntry} from '../state/sessionListRecords';

type SessionModalOptionsProps = {
  selectedSession?: SessionListEntry;
  isSessionActionSheetVisible: boolean;
  onCloseSessionActionSheet: () => void;
  deleteSession: () => void;
  restoreSession: () => void;
};

export const SessionModalOptions = ({
  selectedSession,
  isSessionActionSheetVisible,
  onCloseSessionActionSheet,
  deleteSession,
  restoreSession,
}: SessionModalOptionsProps) => (
  <ActionSheetModal
    sheetHeaderTitle={selectedSession?.description}
    isVisible={isSessionActionSheetVisible}
    closeActionSheetModal={onCloseSessionActionSheet}
  >
    <ActionSheetModalItem
      title="Delete"
      icon={communityIcon('delete-outline')}
      onPress={deleteSession}
    />
    <ActionSheetModalItem
      title="Restore"
      icon={communityIcon('delete-restore')}
      onPress={restoreSession}
    />
  </ActionSheetModal>
);
