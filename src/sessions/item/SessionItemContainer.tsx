import {memo} from 'react';
import {SessionUserRole} from '@/core/permissions/roles';
import {ContentStatus, type SessionListEntry, SessionStatus} from '../state/sessionListRecords';
import {type CurrentFolder, mayMoveFrom} from './mayMoveFrom';
import {SessionItem} from './SessionItem';

type SessionItemContainerProps = {
  session: SessionListEntry;
  currentFolder: CurrentFolder;
  /** In the trash. */
  isDeletedSession?: boolean;
  openSession: (session: SessionListEntry) => void;
  onOpenSessionActionSheet: (session: SessionListEntry) => void;
};

/** The word beside the lock of a session that can't simply be opened. */
const getStatusText = ({status}: SessionListEntry) =>
  status === SessionStatus.APPROVE || status === SessionStatus.PENDING ? status : 'expired';

/** The trash doesn't know whose session it is, so its entries go by what the service says. */
const getDeletedStatusText = ({contentStatus, isActive}: SessionListEntry) => {
  if (contentStatus === ContentStatus.Pending) {
    return 'pending';
  }
  return isActive ? undefined : 'expired';
};

export const SessionItemContainer = memo(
  ({session, currentFolder, isDeletedSession, ...handlers}: SessionItemContainerProps) => (
    <SessionItem
      {...handlers}
      session={session}
      statusText={isDeletedSession ? getDeletedStatusText(session) : getStatusText(session)}
      blockedByAdmin={
        isDeletedSession ? !session.isActive : session.status !== SessionStatus.APPROVE
      }
      isSessionActionSheetAvailable={
        session.role !== SessionUserRole.SessionGuest || mayMoveFrom(currentFolder)
      }
    />
  ),
);
