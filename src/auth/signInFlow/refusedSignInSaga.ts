import {buffers, eventChannel} from 'redux-saga';
import {call, select, takeEvery} from 'typed-redux-saga';
import {
  isInitializingAppSelector,
  isLogedInSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {authService} from '@/core/services';
import {guarded} from '@/core/store/workflows';
import {endRefusedSignIn} from './endRefusedSignIn';

const createRefusalChannel = () =>
  eventChannel<true>(emit => authService.onSignInRefused(() => emit(true)), buffers.sliding(1));

/**
 * A start ends with the refusal by itself. Who works offline goes on: the sign-in matters again when
 * they come back online.
 */
function* onSignInRefused() {
  const isAtWork =
    (yield* select(isLogedInSelector)) &&
    !(yield* select(isInitializingAppSelector)) &&
    !(yield* select(isOfflineModeSelector));
  if (isAtWork) {
    yield* endRefusedSignIn();
  }
}

/** A sign-in can end while the app runs; then no call works any more, and the hub never comes back. */
export function* refusedSignInSaga() {
  yield* takeEvery(yield* call(createRefusalChannel), guarded(onSignInRefused));
}
