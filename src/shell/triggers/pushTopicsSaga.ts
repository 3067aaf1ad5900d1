import {isAnyOf} from '@reduxjs/toolkit';
import {buffers, type Channel, channel} from 'redux-saga';
import {call, delay, fork, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {
  initAppSuccess,
  reconnect,
  setOfflineModeSuccess,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {logout, tenantLoginFailed, tenantLoginSuccess} from '@/core/actions/loginActions';
import {createPauses} from '@/core/api/pauses';
import {requestPushNotificationPermissions} from '@/core/permissions/devicePermissions';
import {isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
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

// A state that is read late may name topics of somebody else.
const isUserReachable = isAnyOf(tenantLoginSuccess, setOnlineModeSuccess, restoreStateLate);
const isUserAway = isAnyOf(logout, tenantLoginFailed, initAppSuccess, setOfflineModeSuccess);

/** The phone follows the topics of whoever is signed in and online. */
export function* pushTopicsSaga() {
  const wishes = channel<string[]>(buffers.sliding(1));
  yield* fork(keepInLine, wishes);
  yield* takeLatest(
    isAnyOf(isUserReachable, isUserAway),
    guarded(function* (action) {
      if (tenantLoginSuccess.match(action)) {
        yield* call(requestPushNotificationPermissions);
      }
      const user = (yield* select(isLogedInSelector)) && (yield* select(userSelector));
      yield* put(wishes, user && isUserReachable(action) ? getInitialTopics(user) : []);
    }),
  );
}
