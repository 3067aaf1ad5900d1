/*
 * Starts three sagas as attached forks: none waits for another, and an uncaught error in one
 * cancels the other two.
 */
import {fork} from 'typed-redux-saga';
import {forgottenMediaSaga} from './forgottenMediaSaga';
import {initSessionFlow} from './initSessionFlow';
import {reconnectHandler} from './reconnectHandler';

export function* sessionFlowSaga() {
  yield* fork(forgottenMediaSaga);
  yield* fork(initSessionFlow);
  yield* fork(reconnectHandler);
}
