import {fork} from 'typed-redux-saga';
import {sessionFlowSaga} from './flow/sessionFlowSaga';
import {navigationSaga} from './navigationSaga';
import {presenterSaga} from './presenterSaga';
import {sessionDetailsSaga} from './sessionDetailsSaga';

/** Everything that runs for the one open session. */
export function* sessionSaga() {
  yield* fork(presenterSaga);
  yield* fork(sessionFlowSaga);
  yield* fork(sessionDetailsSaga);
  yield* fork(navigationSaga);
}
