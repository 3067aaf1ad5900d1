/*
 * Connects one user tile to the store: it collects the tracks, the presenter, the recording state
 * and the rights, then hands UserItem plain values and callbacks. getUserActions turns the rights
 * and the user's situation into the list of possible actions. Changing a role and removing a user
 * both pass through a confirmation before anything is dispatched, while health data opens its own
 * screen directly.
 */
import {useIsFocused} from '@react-navigation/native';
import {memo} from 'react';
import {changeContentUserRoleRequest, removeContentUserRequest} from '@/core/actions/userActions';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {SessionUserRole} from '@/core/permissions/roles';
import {tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {
  audioTrackByParticipantIdSelector,
  connectionStatsByParticipantIdSelector,
  recordedUserSelector,
  videoTrackByParticipantIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {
  contentSelector,
  isStartedContentSelector,
  presenterIdSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {ParticipantUserEntry} from '@/core/selectors/usersSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {showAlert} from '@/platform/alert';
import {useOffline} from '@/ui/hooks/useOffline';
import {getSessionRoleName} from '../sessionRoleName';
import {UserItem} from './UserItem';
import {getUserActions} from './userActions';
import {useUserItemRights} from './useUserItemRights';

type UserItemContainerProps = Pick<ParticipantUserEntry, 'user' | 'participantId'>;

/**
 * Memo compares the two props by identity, so a tile whose user object is unchanged is not
 * rendered again with the list. Store changes still reach it through its selectors.
 */
export const UserItemContainer = memo(({user, participantId}: UserItemContainerProps) => {
  const dispatch = useAppDispatch();
  const {skipInOffline} = useOffline();
  const rights = useUserItemRights();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const presenterId = useAppSelector(presenterIdSelector);
  // Used twice: a user without a participantId is shown as absent only while a call runs, and
  // without a call the video is disabled.
  const isInCall = useAppSelector(isStartedContentSelector);
  const isOwnTile = useAppSelector(currentUserIdSelector) === user.Id;
  const {sessionGuestRoleDisplayName} = useAppSelector(tenantSettingsSelector);
  const videoTrack = useAppSelector(videoTrackByParticipantIdSelector(participantId));
  const audioTrack = useAppSelector(audioTrackByParticipantIdSelector(participantId));
  const isRecorded = useAppSelector(recordedUserSelector(user.Id));
  const isConnectionKnown = useAppSelector(state =>
    Boolean(connectionStatsByParticipantIdSelector(participantId)(state)?.connectionQuality),
  );
  // Video is disabled while another screen has the focus. The hook stands above the early return
  // because React needs the same hooks in the same order on every render.
  const isFocused = useIsFocused();

  // Only users who may invite others see the reviewers.
  if (contentId === undefined || (user.Role === SessionUserRole.Reviewer && !rights.mayInvite)) {
    // From here on contentId is known to be a number, which the requests below rely on.
    return null;
  }

  // With a presenter set, only that user matches; without one the owner counts as presenter. If
  // presenterId is 7, user 7 is the presenter even when user 3 owns the session.
  const isPresenter = presenterId ? user.Id === presenterId : user.IsOwner;
  const {newRoles, isHealthDataAvailable, isRemoveAvailable} = getUserActions(
    {user, isPresenter, isOwnTile},
    rights,
  );
  // The tile's own role and the roles in its menu get their names here, so the tenant's guest name
  // appears in both.
  const toName = (role: number) => getSessionRoleName(role, sessionGuestRoleDisplayName);
  // Runs onYes only when Yes is pressed; No has no handler, and dismissing the alert changes
  // nothing either. The question itself goes through skipInOffline, so the connection is
  // considered before asking.
  const ask = (question: string, onYes: () => void) =>
    skipInOffline(() =>
      showAlert(question, undefined, [{text: 'No'}, {text: 'Yes', onPress: onYes}], {
        isDismissable: true,
      }),
    );

  return (
    <UserItem
      user={user}
      participantId={participantId}
      roleName={toName(user.Role)}
      isPresenter={isPresenter}
      isAbsent={isInCall && !participantId}
      isRecorded={isRecorded}
      isConnectionKnown={isConnectionKnown}
      videoTrack={videoTrack}
      isVideoDisabled={!isInCall || !isFocused}
      isAudioMuted={audioTrack?.muted ?? true}
      newRoles={newRoles.map(role => ({role, name: toName(role)}))}
      onChangeRole={role =>
        ask('Do you want to change the role of the user?', () =>
          dispatch(changeContentUserRoleRequest({contentId, userId: user.Id, role})),
        )
      }
      onShowHealthInfo={
        isHealthDataAvailable
          ? () => navigateToRoute(routes.UserHealthData, {userId: user.Id})
          : undefined
      }
      onRemove={
        isRemoveAvailable
          ? () =>
              ask('Remove user?', () =>
                dispatch(removeContentUserRequest({contentId, userId: user.Id})),
              )
          : undefined
      }
    />
  );
});
