import {call, delay, put, select, take} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {
  cancelSynchronization,
  finishSynchronization,
  hideSynchronization,
  stopSynchronization,
} from '@/core/actions/queueActions';
import {
  closeJoinConferenceAlert,
  confirmPresenterStateRequest,
  confirmPresenterStateSuccess,
} from '@/core/actions/sessionActions';
import {CALL_ENDED_MESSAGE, PERMISSONS_ERROR} from '@/core/messages';
import {checkDeviceConferencePermissions} from '@/core/permissions/devicePermissions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {askService} from '@/core/store/askService';
import type {RootState} from '@/core/store/rootReducer';
import {isSyncInSightSelector} from '@/sync/syncSelectors';

/** The service needs a moment before it tells the truth after a synchronisation. */
const PAUSE_AFTER_SYNC = 1000;

const mayJoinCall = userSessionPermissionSelector(SessionPermission.JoinCall);
const sessionSelector = ({session}: RootState) => session;
const mayStartCalls = userSessionPermissionSelector(SessionPermission.StartCalls);

/**
 * Whether the session's call runs and this user may and can join it. `isAnswered`: he has taken it
 * already, when his phone rang.
 */
export function* checkPresentationStatus(mayAskForPermissions: boolean, isAnswered = false) {
  const {isVideoCallsEnabled} = yield* select(tenantSettingsSelector);
  if (!isVideoCallsEnabled || !(yield* select(mayJoinCall))) {
    return false;
  }
  // A run that begins with this very return to the session is open by then.
  yield* delay(0);
  if (isAnswered) {
    // The others wait for him. The upload goes on behind the call.
    yield* put(hideSynchronization());
  } else if (yield* select(isSyncInSightSelector)) {
    yield* take([
      finishSynchronization,
      stopSynchronization,
      cancelSynchronization,
      hideSynchronization,
    ]);
    yield* delay(PAUSE_AFTER_SYNC);
  }
  const {content, isCallUntold, isJoinConferenceAlertVisible} = yield* select(sessionSelector);
  const isKnown = isAnswered || isCallUntold;
  // Users who may start calls find the way into a running one in the headers.
  const isOffered = isKnown || isJoinConferenceAlertVisible || !(yield* select(mayStartCalls));
  if (!content || !isOffered || (yield* select(isOfflineModeSelector))) {
    return false;
  }
  const {contentId} = content;
  const answer = yield* askService(
    confirmPresenterStateRequest({contentId}),
    confirmPresenterStateSuccess,
  );
  // An answer that got lost keeps nobody out of a call that has surely begun.
  if (!answer.isSuccess && !isKnown) {
    return false;
  }
  if (answer.isSuccess && !answer.data.InPresentationMode) {
    if (isAnswered) {
      yield* put(addNotification({text: CALL_ENDED_MESSAGE}));
    }
    yield* put(closeJoinConferenceAlert());
    return false;
  }
  const isGranted = yield* call(checkDeviceConferencePermissions, mayAskForPermissions);
  if (!isGranted) {
    yield* put(addNotification({text: PERMISSONS_ERROR, notificationCloseButton: true}));
    yield* put(closeJoinConferenceAlert());
  }
  return isGranted;
}
