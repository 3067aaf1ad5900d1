import {closeSessionRequest} from '@/core/actions/sessionActions';
import {addContentUser, removeContentUserSignalr} from '@/core/actions/userActions';
import {fetchRetry} from '@/core/api/fetchRetry';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import type {ServerContent} from '@/core/records/content';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppStore} from '@/core/store/hooks';
import type {RootState} from '@/core/store/rootReducer';
import {openSessionRequests} from '../openSessionRequests';
import {onPresenterChanged} from './onPresenterChanged';

const isPresent = (state: RootState, userId: number) =>
  currentContentUsersSelector(state).some(({Id, IsDeleted}) => Id === userId && !IsDeleted);

export const userEvents: HubEventTable = {
  onRemoveUserFromContent: (state, sessionId, userId) =>
    sessionId === contentSelector(state)?.contentId
      ? [
          ...(userId === currentUserIdSelector(state) ? [closeSessionRequest()] : []),
          ...(isPresent(state, userId) ? [removeContentUserSignalr({userId})] : []),
        ]
      : [],
  onUserLeaveContent: (_, userId) => [removeContentUserSignalr({userId})],
};

/** Who comes into the open session, leaves it and presents in it. */
export const UsersEventsContainer = () => {
  const store = useAppStore();

  const onUserJoined = async (userId: number) => {
    const contentId = contentSelector(store.getState())?.contentId;
    if (contentId === undefined || isPresent(store.getState(), userId)) {
      return;
    }
    // A participant without a record doesn't show in the call.
    const answer = await fetchRetry<ServerContent>(
      openSessionRequests.getContentRequest({sessionId: contentId}),
    );
    // Another session may be open by now, or the user have come with another answer.
    const isStillOpen = contentSelector(store.getState())?.contentId === contentId;
    if (!answer.isError && isStillOpen && !isPresent(store.getState(), userId)) {
      store.dispatch(addContentUser(answer.data.Users?.find(({Id}) => Id === userId)));
    }
  };
  useSignalr('onSessionUserJoined', userId => void onUserJoined(userId));
  useSignalr('onPresenterChanged', ({presenterId}) => void onPresenterChanged(store, presenterId));

  return <HubEvents table={userEvents} />;
};
