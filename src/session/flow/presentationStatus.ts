import {call, delay, put, select, take} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {
  cancelSynchronization,
  finishSynchronization,
  hideSynchronization,
  stopSynchronization,
} from '@/core/actions/queueActions';
import {
  confirmPresenterStateRequest,
  confirmPresenterStateSuccess,
} from '@/core/actions/sessionActions';
import {CALL_ENDED_MESSAGE, PERMISSONS_ERROR} from '@/core/messages';
import {checkDeviceConferencePermissions} from '@/core/permissions/devicePermissions';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {isOfflineModeSelector, tenantSettingsSelector} from '@/core/selectors/appSettingsSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {askService} from '@/core/store/askService';
import {isSyncInSightSelector} from '@/sync/syncSelectors';

/** The service needs a moment before it tells the truth after a synchronisation. */
const PAUSE_AFTER_SYNC = 1000;

const mayJoinCall = userSessionPermissionSelector(SessionPermission.JoinCall);
const mayStartCalls = userSessionPermissionSelector(SessionPermission.StartCalls);

/**
 * Whether the session's call runs and this user may and can join it. `isAnswered`: he has taken it
 * already, when his phone rang.
 */
export function* checkPresentationStatus(
  mayAskForPermissions: boolean,
  isAnswered = false,
  isNewCall = false,
) {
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
  const content = yield* select(contentSelector);
  // Whoever may start calls finds the way into a running one in the headers.
  const isOffered = isAnswered || isNewCall || !(yield* select(mayStartCalls));
  if (!content || !isOffered || (yield* select(isOfflineModeSelector))) {
    return false;
  }
  const {contentId} = content;
  const answer = yield* askService(
    confirmPresenterStateRequest({contentId}),
    confirmPresenterStateSuccess,
  );
  // Whoever has heard of the call isn't kept out of it by an answer that got lost.
  if (!answer.isSuccess && !isAnswered && !isNewCall) {
    return false;
  }
  if (answer.isSuccess && !answer.data.InPresentationMode) {
    if (isAnswered) {
      yield* put(addNotification({text: CALL_ENDED_MESSAGE}));
    }
    return false;
  }
  const isGranted = yield* call(checkDeviceConferencePermissions, mayAskForPermissions);
  if (!isGranted) {
    yield* put(addNotification({text: PERMISSONS_ERROR, notificationCloseButton: true}));
  }
  return isGranted;
}
