import {getDeletedMediaFoldersRequest, updateContentMedia} from '@/core/actions/pageActions';
import type {HubEventTable} from '@/core/hub/HubEvents';
import {openSessionIdSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {exitSessionByPresenterAction, removeSessionFromState} from '../state/sessionsActions';
import {sessionsListSelector} from '../state/sessionsSelectors';

const isListed = (state: RootState, sessionId: number) =>
  sessionsListSelector(state).some(({id}) => id === sessionId);

/** Sessions that others have taken from the user, and the open session's deleted folders. */
export const sessionsEventTable: HubEventTable = {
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
