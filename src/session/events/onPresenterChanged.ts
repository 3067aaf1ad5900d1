import type {Dispatch, UnknownAction} from '@reduxjs/toolkit';
import {addNotification} from '@/core/actions/noticeActions';
import {
  checkPresenterStatus,
  closeSessionRequest,
  sessionStartedByPresenter,
  setPresenter,
} from '@/core/actions/sessionActions';
import {CALL_ENDED_MESSAGE, PERMISSONS_ERROR} from '@/core/messages';
import {checkDeviceConferencePermissions} from '@/core/permissions/devicePermissions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {
  contentSelector,
  isContentOpenedSelector,
  isStartedContentSelector,
} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {isSyncInSightSelector} from '@/sync/syncSelectors';

type Store = {getState: () => RootState; dispatch: Dispatch<UnknownAction>};

const mayJoinCall = userSessionPermissionSelector(SessionPermission.JoinCall);

/** A call has begun, and the user is asked to join; or it is over, and with it the session. */
export const onPresenterChanged = async (
  {getState, dispatch}: Store,
  presenterId: number | null | undefined,
) => {
  const state = getState();
  const session = contentSelector(state);
  const isInCall = isStartedContentSelector(state);
  const isSyncing = isSyncInSightSelector(state);
  if (presenterId) {
    dispatch(setPresenter({presenterId}));
  }
  if (!mayJoinCall(state)) {
    return;
  }
  if (!presenterId) {
    if (!isInCall && !isSyncing) {
      // On the screen before the call, `onCallEnded` has told it already.
      const {regularNotificationsList: notices} = state.notifications;
      if (!notices.some(({text}) => text === CALL_ENDED_MESSAGE)) {
        dispatch(addNotification({text: CALL_ENDED_MESSAGE}));
      }
      dispatch(closeSessionRequest());
    }
    return;
  }
  if (isInCall || session?.ownerId === currentUserIdSelector(state)) {
    return;
  }
  const isGranted = await checkDeviceConferencePermissions();
  const isStillHere =
    isContentOpenedSelector(getState()) &&
    contentSelector(getState())?.contentId === session?.contentId;
  if (!isStillHere) {
    return;
  }
  if (!isGranted) {
    dispatch(addNotification({text: PERMISSONS_ERROR, notificationCloseButton: true}));
  } else {
    dispatch(isSyncing ? checkPresenterStatus({isNewCall: true}) : sessionStartedByPresenter());
  }
};
