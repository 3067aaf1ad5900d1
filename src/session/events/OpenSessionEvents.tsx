import {addNotification} from '@/core/actions/noticeActions';
import {
  changeCurrentUserSessionRoleSignalr,
  closeJoinConferenceAlert,
  closeSessionRequest,
  updateContentVideobridge,
} from '@/core/actions/sessionActions';
import {changeContentUserSessionRoleSignalr} from '@/core/actions/userActions';
import {HubEvents, type HubEventTable} from '@/core/hub/HubEvents';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import {CONTENT_ERROR_MESSAGE} from '../sessionMessages';

/**
 * Calls reach a server by its name, and always encrypted; an address could lead them elsewhere. Without
 * a name the usual server serves.
 */
const isServerName = (text?: string | null) => !text || /^[a-z\d][a-z\d.-]*(:\d+)?$/i.test(text);

export const openSessionEvents: HubEventTable = {
  onVideoBridgeSwitched: (_, videobridgeUrl) =>
    isServerName(videobridgeUrl) ? [updateContentVideobridge({videobridgeUrl})] : [],
  // The user's rights in one session say nothing about another.
  onContentUserRoleUpdated: (state, {ContentId, UserId, Role, Permissions}) => {
    if (ContentId !== contentSelector(state)?.contentId) {
      return [];
    }
    const isListed = currentContentUsersSelector(state).some(({Id}) => Id === UserId);
    const isOwn = UserId === currentUserIdSelector(state);
    const change = {contentId: ContentId, userId: UserId, role: Role};
    return [
      ...(isListed ? [changeContentUserSessionRoleSignalr(change)] : []),
      ...(isOwn ? [changeCurrentUserSessionRoleSignalr({permissions: Permissions})] : []),
    ];
  },
  // What is done in it from here on would go with the trash.
  onNotifyContentDeleted: (state, {contentID}) =>
    contentID === contentSelector(state)?.contentId
      ? [addNotification({text: CONTENT_ERROR_MESSAGE}), closeSessionRequest()]
      : [],
  onCallEnded: () => [closeJoinConferenceAlert()],
};

/** What changes about the open session itself. */
export const OpenSessionEvents = () => <HubEvents table={openSessionEvents} />;
