import {fork} from 'typed-redux-saga';
import {afterLoginSaga} from './signInFlow/afterLoginSaga';
import {logoutSaga} from './signInFlow/logoutSaga';
import {reconnectSaga} from './signInFlow/reconnectSaga';
import {refusedSignInSaga} from './signInFlow/refusedSignInSaga';
import {switchTenantSaga} from './signInFlow/switchTenantSaga';
import {tenantLoginErrorSaga} from './signInFlow/tenantLoginErrorSaga';
import {tenantLoginSaga} from './signInFlow/tenantLoginSaga';
import {userChangesSaga} from './userChangesSaga';

/** The order matters: the tenant login sees the end of a log-out before the switch of tenant does. */
export function* loginSaga() {
  yield* fork(tenantLoginSaga);
  yield* fork(logoutSaga);
  yield* fork(tenantLoginErrorSaga);
  yield* fork(afterLoginSaga);
  yield* fork(reconnectSaga);
  yield* fork(switchTenantSaga);
  yield* fork(refusedSignInSaga);
  yield* fork(userChangesSaga);
}
