import {call, fork, put, select, takeEvery} from 'typed-redux-saga';
import {
  signalRConnectFailed,
  signalRConnectRequest,
  signalRConnectSuccess,
  signalRDisconnectRequest,
  signalRDisconnectSuccess,
} from '@/core/actions/appActions';
import {hubRecoverySaga} from '@/core/hub/hubRecoverySaga';
import {tenantSubdomainSelector} from '@/core/selectors/appSettingsSelectors';
import {signalR} from '@/core/services';
import {guarded, toError} from '@/core/store/workflows';

function* signalRConnect() {
  try {
    const tenantSubdomain = (yield* select(tenantSubdomainSelector)) ?? '';
    yield* call([signalR, signalR.init], tenantSubdomain);
    yield* put(signalRConnectSuccess());
  } catch (thrown) {
    const error = toError(thrown);
    console.warn('SignalR Error', error);
    yield* put(signalRConnectFailed({error}));
  }
}

function* stopConnection() {
  yield* call([signalR, signalR.disconnect]);
}

/** A log-out, for one, waits for `signalRDisconnectSuccess`: it comes also when stopping failed. */
function* signalRDisconnect() {
  yield* guarded(stopConnection)();
  yield* put(signalRDisconnectSuccess());
}

export function* signalRConnectionSaga() {
  yield* takeEvery(signalRConnectRequest, signalRConnect);
  yield* takeEvery(signalRDisconnectRequest, signalRDisconnect);
  yield* fork(hubRecoverySaga);
}
