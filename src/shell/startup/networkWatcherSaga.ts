import {buffers, eventChannel} from 'redux-saga';
import {call, put, select, take, takeLatest} from 'typed-redux-saga';
import {changeNetwork, disconnect, identifyAppSuccess, reconnect} from '@/core/actions/appActions';
import {isConnectedSelector} from '@/core/selectors/appSettingsSelectors';
import {watchReachability} from '@/platform/reachability';

type Report = {isConnected: boolean; network?: string};

/** A network that the system isn't sure of counts as lost. The first report comes at once. */
const createConnectionChannel = () =>
  eventChannel<Report>(
    emit =>
      watchReachability((isConnected, network) =>
        emit({isConnected: isConnected === true, network}),
      ),
    buffers.expanding(),
  );

/** Only a change against what the app last acted on is told. */
function* checkConnection({isConnected}: Report) {
  const wasConnected = yield* select(isConnectedSelector);
  if (wasConnected && !isConnected) {
    console.warn('disconnect');
    yield* put(disconnect());
  } else if (!wasConnected && isConnected) {
    console.warn('reconnect');
    yield* put(reconnect());
  }
}

function* subscribeConnectionChanges() {
  const channel = yield* call(createConnectionChannel);
  let last: Report | undefined;
  try {
    while (true) {
      const report = yield* take(channel);
      yield* checkConnection(report);
      if (last?.isConnected && report.isConnected && report.network !== last.network) {
        yield* put(changeNetwork());
      }
      last = report;
    }
  } finally {
    channel.close();
  }
}

/** A second start in one process replaces the first one's subscription. */
export function* networkWatcherSaga() {
  yield* takeLatest(identifyAppSuccess, subscribeConnectionChanges);
}
