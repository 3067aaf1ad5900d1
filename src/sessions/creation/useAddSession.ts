import {cameOfCall} from '@/core/api/cameOfCall';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSendOnce} from '@/ui/hooks/useSendOnce';
import {type NewSession, sessionListRequests} from '../requests/sessionListRequests';
import type {ServerSession} from '../state/sessionListRecords';

/** Lets the service make a session and gives its id. */
export const useAddSession = () => {
  const {getState} = useAppStore();
  const apiFetch = useApiFetch();
  const sendOnce = useSendOnce();

  const findMade = async ({Description: name}: NewSession, sentAt: number) => {
    const currentUserId = currentUserIdSelector(getState());
    const response = await apiFetch(
      sessionListRequests.getSessionListWithFilteringRequest({currentUserId}),
    );
    // The session that was opened since then isn't the new one, though it has the same name.
    const knownId = contentSelector(getState())?.contentId;
    const made = (response.data as ServerSession[]).find(({Id, Description, CreatedOn}) => {
      const isSameName = !name || Description?.trim() === name.trim();
      return isSameName && Id !== knownId && cameOfCall(CreatedOn, sentAt, response);
    });
    return made && {ContentId: made.Id};
  };

  return async (session: NewSession) => {
    const made = await sendOnce<{ContentId: number}>(
      sessionListRequests.addSessionRequest(session),
      {
        findResult: sentAt => findMade(session, sentAt),
      },
    );
    return made.ContentId;
  };
};
