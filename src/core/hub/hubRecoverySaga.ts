import {call, delay, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {
  changeNetwork,
  signalRConnectFailed,
  signalRConnectRequest,
  signalRConnectSuccess,
  signalRDisconnectRequest,
  signalRDisconnectSuccess,
  signalRReconnected,
} from '@/core/actions/appActions';
import {closeSessionSuccess, joinedContent} from '@/core/actions/sessionActions';
import {createPauses} from '@/core/api/pauses';
import {timeLimits} from '@/core/api/timeLimits';
import {isConnectedSelector} from '@/core/selectors/appSettingsSelectors';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {signalR} from '@/core/services';
import {guarded, putAndWait} from '@/core/store/workflows';

const waitForClose = () => new Promise<void>(resolve => signalR.onclose(resolve));

function* connectAgain(firstPause?: number) {
  const pauses = createPauses(firstPause);
  while (true) {
    const {isConnected} = yield* race({
      isDue: delay(pauses.next()),
      // Another workflow has connected, such as the return from offline mode.
      isConnected: take(signalRConnectSuccess),
    });
    if (isConnected) {
      return;
    }
    if (yield* select(isConnectedSelector)) {
      const {answer} = yield* race({
        answer: putAndWait(signalRConnectRequest(), signalRConnectSuccess, signalRConnectFailed),
        isElsewhere: take(changeNetwork),
        isSilent: delay(timeLimits.comeback),
      });
      if (answer && signalRConnectSuccess.match(answer)) {
        return;
      }
    }
  }
}

function* keepConnected() {
  while (true) {
    // It can take minutes until a connection over the former network ends.
    const {isElsewhere} = yield* race({
      isClosed: call(waitForClose),
      isElsewhere: take(changeNetwork),
    });
    // The app no longer claims to be live, and screens let go of the lost connection.
    yield* put(signalRDisconnectSuccess());
    // The others in a call don't wait long for who has vanished.
    yield* call(connectAgain, isElsewhere && 1_000);
    // `reconnectHandler` joins the open session on the new connection.
    yield* put(signalRReconnected());
  }
}

/** The hub passes on only what a member of the session tells, so `reconnectHandler` joins it first. */
function* tellAgain() {
  if (yield* select(isContentOpenedSelector)) {
    yield* take([joinedContent, closeSessionSuccess]);
  }
  signalR.tellAgain();
}

/**
 * The hub library gives up after a minute without the service. Without this, an app that nobody
 * restarts would get no live change any more. A disconnect on purpose (log-out, offline mode) ends it.
 */
export function* hubRecoverySaga() {
  yield* takeLatest([signalRConnectSuccess, signalRReconnected], guarded(tellAgain));
  while (true) {
    yield* take(signalRConnectSuccess);
    yield* race({
      connection: call(keepConnected),
      isEnded: take(signalRDisconnectRequest),
    });
  }
}
