import type {Action} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import {buffers, eventChannel} from 'redux-saga';
import {call, delay, put, race, take, takeLatest} from 'typed-redux-saga';
import {pingConnectionFailed, reconnect, setOnlineModeRequest} from '@/core/actions/appActions';
import {logout, reconnectCanceled} from '@/core/actions/loginActions';
import {accountRequests} from '@/core/api/accountRequests';
import {apiFetch} from '@/core/api/apiFetch';
import {guarded} from '@/core/store/workflows';

const FIRST_PAUSE = 5_000;
const LONGEST_PAUSE = 300_000;

const createForegroundChannel = () =>
  eventChannel<string>(emit => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') {
        emit(state);
      }
    });
    return () => subscription.remove();
  }, buffers.sliding(1));

/** Sent directly: the answer must not touch what the app knows of the network. */
const isServiceThere = async () => {
  try {
    await apiFetch({data: accountRequests.pingConnectionRequest()});
    return true;
  } catch {
    return false;
  }
};

/** Asks with growing pauses, and at once when the user comes back to the app. */
function* askUntilServiceIsThere() {
  const foreground = yield* call(createForegroundChannel);
  try {
    let pause = FIRST_PAUSE;
    do {
      yield* race({pause: delay(pause), foreground: take(foreground)});
      pause = Math.min(pause * 2, LONGEST_PAUSE);
    } while (!(yield* call(isServiceThere)));
    yield* put(reconnect());
  } finally {
    foreground.close();
  }
}

/** The network was there but the service wasn't: no report of the network will ever say it is back. */
const startedWithoutService = (action: Action) =>
  pingConnectionFailed.match(action) ||
  (reconnectCanceled.match(action) && Boolean(action.payload?.error));

function* onStartWithoutService() {
  yield* race({
    isBack: askUntilServiceIsThere(),
    // Somebody else has brought the app back online, or there is nobody to bring back.
    isObsolete: take([reconnect, setOnlineModeRequest, logout]),
  });
}

/** An app that had to start offline finds its way back without being started again. */
export function* askServiceAgainSaga() {
  yield* takeLatest(startedWithoutService, guarded(onStartWithoutService));
}
