import {addNotification} from '@/core/actions/noticeActions';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {askUser} from '@/core/helpers/askUser';
import {useAppDispatch} from '@/core/store/hooks';
import type {MainFolder} from '@/folders';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {getNamePhrase} from '../getNamePhrase';
import {sessionsFoldersRequests} from '../requests/sessionsFoldersRequests';
import type {SessionListEntry, SessionsFolder} from '../state/sessionListRecords';
import {
  exitSessionRequest,
  moveSession,
  removeSessionRequest,
  updateSessions,
} from '../state/sessionsActions';

/** What can be done with a session from its menu in the list. */
export const useSessionActions = ({id, description, folderId}: SessionListEntry) => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const namePhrase = getNamePhrase(description);

  const deleteSession = () =>
    skipInOffline(async () => {
      if (await askUser({message: `Are you sure you want to delete ${namePhrase} content?`})) {
        dispatch(removeSessionRequest({sessionId: id}));
      }
    });

  const leaveSession = () =>
    skipInOffline(async () => {
      if (await askUser({message: `Are you sure you want to leave ${namePhrase} content?`})) {
        dispatch(exitSessionRequest({sessionId: id}));
      }
    });

  const onSubmitMoveToFolder = ({id: toFolderId}: SessionsFolder | MainFolder) =>
    skipInOffline(async () => {
      const move = {contentId: id, fromFolderId: folderId, toFolderId};
      // At once: a long list takes its time to come anew.
      dispatch(moveSession({sessionId: id, folderId: toFolderId}));
      try {
        await apiFetch(sessionsFoldersRequests.replaceSessionToFolderRequest(move));
      } catch (failure) {
        dispatch(moveSession({sessionId: id, folderId, isRefused: true}));
        dispatch(addNotification({text: getServiceMessage(failure)}));
      }
      // Also after a failure: perhaps only the answer was lost.
      dispatch(updateSessions());
    });

  return {deleteSession, leaveSession, onSubmitMoveToFolder};
};
