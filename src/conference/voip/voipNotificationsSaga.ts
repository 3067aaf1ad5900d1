import {createAction} from '@reduxjs/toolkit';
import {call, put, takeEvery} from 'typed-redux-saga';
import {openPushNotification} from '@/core/actions/appActions';
import {logout} from '@/core/actions/loginActions';
import {guarded} from '@/core/store/workflows';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {calls} from '@/platform/calls';
import type {CallData} from '@/platform/calls/types';

/** The user has taken the call that the push announced. */
export const acceptVoipNotification = createAction<CallData>(
  '[VOIP_NOTIFICATIONS]_ACCEPT_VOIP_NOTIFICATION',
);

/** The call leads into its session as a pressed push would, once the app has started. */
function* joinCallWithVoipNotification({payload}: ReturnType<typeof acceptVoipNotification>) {
  yield* put(openPushNotification(externalTriggerFactory.forNotification(payload)));
}

/** What rings is for the user who has just left, or for the tenant that he has left. */
function* onLogout() {
  yield* call(calls.endAll);
}

export function* voipNotificationsSaga() {
  yield* takeEvery(acceptVoipNotification, guarded(joinCallWithVoipNotification));
  yield* takeEvery(logout, guarded(onLogout));
}
