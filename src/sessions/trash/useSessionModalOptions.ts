import {useAppDispatch} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {sessionsTrashRequests} from '../requests/sessionsTrashRequests';
import {ContentStatus, type SessionListEntry} from '../state/sessionListRecords';
import {
  activateContentRequest,
  getSessionsFoldersRequest,
  updateSessions,
} from '../state/sessionsActions';
import {useConfirmedRequest} from './useConfirmedRequest';

/** Loads the page again that held the session. */
export type ReloadPageOf = (
  isRemoved: (session: SessionListEntry) => boolean,
  isSure?: boolean,
) => Promise<void>;

/** What can be done with a session in the trash. */
export const useSessionModalOptions = (
  selectedSession: SessionListEntry | undefined,
  removeItemsAfterPageWithRemovedItem: ReloadPageOf,
) => {
  const dispatch = useAppDispatch();
  const send = useConfirmedRequest();
  const {skipInOffline} = useOffline();

  const restoreSession = (session = selectedSession) =>
    session &&
    skipInOffline(async () => {
      const {id: sessionId, description, contentStatus} = session;
      const isRestored = await send({
        question: `Are you sure you want to restore "${description}" content?`,
        request: sessionsTrashRequests.restoreSessionRequest({sessionId}),
        reload: () => removeItemsAfterPageWithRemovedItem(({id}) => id === sessionId, false),
      });
      if (isRestored) {
        await removeItemsAfterPageWithRemovedItem(({id}) => id === sessionId);
        dispatch(updateSessions());
        dispatch(getSessionsFoldersRequest());
        if (contentStatus !== ContentStatus.Created) {
          dispatch(activateContentRequest({sessionId}));
        }
      }
    });

  const deleteSessionPermanently = () =>
    selectedSession &&
    skipInOffline(async () => {
      const {id: sessionId, description} = selectedSession;
      const isDeleted = await send({
        question: `Are you sure you want to delete "${description}" content forever?`,
        request: sessionsTrashRequests.deleteSessionPermanentlyRequest({sessionId}),
        reload: () => removeItemsAfterPageWithRemovedItem(({id}) => id === sessionId, false),
      });
      if (isDeleted) {
        await removeItemsAfterPageWithRemovedItem(({id}) => id === sessionId);
      }
    });

  return {restoreSession, deleteSessionPermanently};
};
