import {getDeletedMediaFoldersRequest, updateContentMedia} from '@/core/actions/pageActions';
import type {HubEventTable} from '@/core/hub/HubEvents';
import {openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {
  exitSessionByPresenterAction,
  removeSessionFromState,
  sessionsNews,
} from '../state/sessionsActions';
import {sessionsListSelector} from '../state/sessionsSelectors';

const isListed = (state: RootState, sessionId: number) =>
  sessionsListSelector(state).some(({id}) => id === sessionId);

const tellNews = () => [sessionsNews()];

/** What others do with the user's sessions, and the open session's deleted folders. */
export const sessionsEventTable: HubEventTable = {
  onNotification: tellNews,
  onAddNotification: tellNews,
  onAddMobileNotification: tellNews,
  onNotifyContentDeleted: (state, {contentID: sessionId}) =>
    isListed(state, sessionId) ? [removeSessionFromState({sessionId})] : [],
  onRemoveUserFromContent: (state, sessionId, userId) =>
    userId === currentUserIdSelector(state) && isListed(state, sessionId)
      ? [exitSessionByPresenterAction({sessionId})]
      : [],
  onFoldersRestored: state => {
    const contentId = openSessionIdSelector(state);
    return contentId === undefined
      ? []
      : [getDeletedMediaFoldersRequest({contentId}), updateContentMedia(contentId)];
  },
  onFoldersDeletedPermanently: state => {
    const contentId = openSessionIdSelector(state);
    return contentId === undefined ? [] : [getDeletedMediaFoldersRequest({contentId})];
  },
};
