import type {SessionListEntry} from '../state/sessionListRecords';
import {SessionModalOptions} from './SessionModalOptions';
import {type ReloadPageOf, useSessionModalOptions} from './useSessionModalOptions';

type SessionModalOptionsContainerProps = {
  selectedSession?: SessionListEntry;
  isSessionActionSheetVisible: boolean;
  onCloseSessionActionSheet: () => void;
  removeItemsAfterPageWithRemovedItem: ReloadPageOf;
};

export const SessionModalOptionsContainer = ({
  removeItemsAfterPageWithRemovedItem,
  ...sheet
}: SessionModalOptionsContainerProps) => {
  const {restoreSession, deleteSessionPermanently} = useSessionModalOptions(
    sheet.selectedSession,
    removeItemsAfterPageWithRemovedItem,
  );
  return (
    <SessionModalOptions
      {...sheet}
      deleteSession={deleteSessionPermanently}
      restoreSession={() => restoreSession()}
    />
  );
};
