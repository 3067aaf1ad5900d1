import type {Action} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import {buffers, eventChannel} from 'redux-saga';
import {call, delay, put, race, select, take, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  disconnect,
  pingConnectionFailed,
  reconnect,
  setLockedOfflineMode,
  setOfflineModeRequest,
  setOnlineModeFailed,
  setOnlineModeRequest,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {logout, reconnectCanceled} from '@/core/actions/loginActions';
import {accountRequests} from '@/core/api/accountRequests';
import {apiFetch} from '@/core/api/apiFetch';
import {createPauses} from '@/core/api/pauses';
import {timeLimits} from '@/core/api/timeLimits';
import {
  isConnectedSelector,
  isOfflineModeLockedSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {waitsForUserSelector} from '@/core/selectors/queuesSelectors';
import {guarded} from '@/core/store/workflows';

const createForegroundChannel = () =>
  eventChannel<string>(emit => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') {
        emit(state);
      }
    });
    return () => subscription.remove();
  }, buffers.sliding(1));

/**
 * Sent directly: the answer must not touch what the app knows of the network. Nobody waits for it, so a
 * slow network gets all the time that it needs.
 */
const isServiceThere = async () => {
  try {
    const ping = accountRequests.pingConnectionRequest();
    await apiFetch({data: {...ping, timeLimit: timeLimits.call}});
    return true;
  } catch {
    return false;
  }
};

/** The app is offline although the network is there: no report of the network will ever end that. */
const isLeftWithoutService = (action: Action) =>
  pingConnectionFailed.match(action) ||
  setOnlineModeFailed.match(action) ||
  (reconnectCanceled.match(action) && Boolean(action.payload?.error));

/** An app that had to start or stay offline finds its way back without being started again. */
export function* askServiceAgainSaga() {
  // Grows until the app has really been online: a service that answers can still be half broken.
  const pauses = createPauses(5_000, 300_000);

  yield* takeEvery(setOnlineModeSuccess, pauses.reset);

  // Neither a chosen offline mode nor waiting work lets the app return by itself. Whoever has asked for
  // it needn't do so again when the first try fails.
  let isOnlineWanted = false;
  yield* takeEvery(
    [setOnlineModeRequest, setOfflineModeRequest, setLockedOfflineMode],
    function* (action: Action) {
      isOnlineWanted =
        setOnlineModeRequest.match(action) &&
        ((yield* select(isOfflineModeLockedSelector)) || (yield* select(waitsForUserSelector)));
    },
  );

  /** Asks after each pause, and at once when the user comes back to the app. */
  function* askUntilServiceIsThere() {
    const foreground = yield* call(createForegroundChannel);
    try {
      do {
        yield* race({isDue: delay(pauses.next()), isInFront: take(foreground)});
      } while (!(yield* call(isServiceThere)));
      // `pingService` can fail while the app is online and stays so.
      if (yield* select(isOfflineModeSelector)) {
        yield* put(isOnlineWanted ? setOnlineModeRequest() : reconnect());
      }
    } finally {
      foreground.close();
    }
  }

  yield* takeLatest(
    isLeftWithoutService,
    guarded(function* () {
      if (yield* select(isConnectedSelector)) {
        yield* race({
          isBack: askUntilServiceIsThere(),
          // Something else brings the app back online, or the user has signed out.
          isObsolete: take([disconnect, reconnect, setOnlineModeRequest, logout]),
        });
      }
    }),
  );
}
