import type {Action} from '@reduxjs/toolkit';
import {buffers, type Channel, channel} from 'redux-saga';
import {call, delay, fork, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {
  initAppSuccess,
  reconnect,
  setLockedOfflineMode,
  setOfflineModeSuccess,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {logout, tenantLoginFailed, tenantLoginSuccess} from '@/core/actions/loginActions';
import {createPauses} from '@/core/api/pauses';
import {requestPushNotificationPermissions} from '@/core/permissions/devicePermissions';
import {
  isLogedInSelector,
  isOfflineModeLockedSelector,
} from '@/core/selectors/appSettingsSelectors';
import {userSelector} from '@/core/selectors/userSelectors';
import {restoreStateLate} from '@/core/store/persistence/restoredReducer';
import {guarded} from '@/core/store/workflows';
import {bringInLine, getInitialTopics} from './pushTopics';

/** One change at a time: of two that overtake each other, the wrong one could come last. */
function* keepInLine(wishes: Channel<string[]>) {
  let wanted = yield* take(wishes);
  const pauses = createPauses(10_000, 600_000);
  while (true) {
    const isInLine = yield* bringInLine(wanted);
    const {wish} = yield* race({
      wish: take(wishes),
      ...(!isInLine && {isDue: delay(pauses.next()), isConnected: take(reconnect)}),
    });
    if (wish) {
      wanted = wish;
      pauses.reset();
    }
  }
}

/** With each of these, somebody may have come or gone. */
const changes = [
  tenantLoginSuccess,
  tenantLoginFailed,
  logout,
  initAppSuccess,
  // A state that is read late may name topics of somebody else.
  restoreStateLate,
  setOnlineModeSuccess,
  setOfflineModeSuccess,
  setLockedOfflineMode,
];

/**
 * The phone follows the topics of whoever is signed in and hasn't chosen offline mode. After a dead spot it
 * must ring again, though the app sleeps, has ended or waits for its user's word.
 */
export function* pushTopicsSaga() {
  const wishes = channel<string[]>(buffers.sliding(1));
  yield* fork(keepInLine, wishes);
  yield* takeLatest(
    changes,
    guarded(function* (action: Action) {
      if (tenantLoginSuccess.match(action)) {
        yield* call(requestPushNotificationPermissions);
      }
      const isReachable =
        (yield* select(isLogedInSelector)) && !(yield* select(isOfflineModeLockedSelector));
      const user = yield* select(userSelector);
      yield* put(wishes, isReachable && user ? getInitialTopics(user) : []);
    }),
  );
}
