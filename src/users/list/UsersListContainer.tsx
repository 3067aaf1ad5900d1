/*
 * Feeds the users screen from the store and the window size, and holds the open state of the
 * invite dialog. Pulling to refresh dispatches a request for the session's details; the list then
 * changes through its selector, not through a result returned here.
 */
import {useWindowDimensions} from 'react-native';
import {updateContentDetailsRequest} from '@/core/actions/sessionActions';
import {routes} from '@/core/navigation/routes';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {paticipantUsersSelector} from '@/core/selectors/usersSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {withErrorBoundary} from '@/ui/components/errors';
import {AndroidBackMode, useAndroidBackButton} from '@/ui/hooks/useAndroidBackButton';
import {useOffline} from '@/ui/hooks/useOffline';
import {useToggle} from '@/ui/hooks/useToggle';
import {InviteUserModalContainer} from '../invites/InviteUserModalContainer';
import {UsersList} from './UsersList';

/** Wider windows hold two tiles side by side. */
const ONE_COLUMN_WIDTH = 450;

const UsersListContainer = () => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  // Follows the window, so rotating the device or resizing a split screen picks the column count
  // again.
  const {width} = useWindowDimensions();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const [isInviteVisible, openInvite, closeInvite] = useToggle();
  useAndroidBackButton({route: routes.SessionCall, mode: AndroidBackMode.InCall});

  const refresh = () =>
    skipInOffline(() => {
      // Without an open session there is nothing to ask for, so the pull does nothing.
      if (contentId !== undefined) {
        dispatch(updateContentDetailsRequest({contentId}));
      }
    });

  // Two selector hooks are called inside the props below. That works because they run on every
  // render; an early return or a condition placed before them would break the order of hooks.
  return (
    <>
      <UsersList
        users={useAppSelector(paticipantUsersSelector)}
        columnNumber={width > ONE_COLUMN_WIDTH ? 2 : 1}
        isInviteAvailable={useAppSelector(
          userSessionPermissionSelector(SessionPermission.RemoveUsers),
        )}
        onInvite={() => skipInOffline(openInvite)}
        onRefresh={refresh}
      />
      <InviteUserModalContainer isVisible={isInviteVisible} close={closeInvite} />
    </>
  );
};

export default withErrorBoundary(UsersListContainer);
