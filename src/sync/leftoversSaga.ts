import {delay, race, select, take} from 'typed-redux-saga';
import {disconnect, resetAppData, signalRReconnected} from '@/core/actions/appActions';
import * as queue from '@/core/actions/queueActions';
import {createPauses} from '@/core/api/pauses';
import {needSyncSelector} from '@/core/selectors/queuesSelectors';
import {restoreStateLate} from '@/core/store/persistence/restoredReducer';
import {guarded} from '@/core/store/workflows';
import {isOnline, synchronize} from './synchronize';

const ends = [
  queue.finishSynchronization,
  queue.stopProcessingAnswersQueue,
  // The stored queues were read late, when the app was online already.
  restoreStateLate,
];

/** Another run begins, or nothing can go up. The pauses begin anew after the next run. */
const interruptions = [
  queue.startSynchronization,
  queue.startProcessingAnswersQueue,
  disconnect,
  resetAppData,
];

/**
 * What still waits after a run although the app is online: nobody knows yet whether the service has it,
 * or a call got no answer. Nothing else would ask again before the user captures more or the network
 * goes.
 */
function* sendLeftovers() {
  // Soon at first, as most of it is there when a slow service has had its time.
  const pauses = createPauses(5_000, 10 * 60_000);
  while ((yield* isOnline()) && (yield* select(needSyncSelector))) {
    const {isOvertaken, isServiceBack} = yield* race({
      isDue: delay(pauses.next()),
      isServiceBack: take(signalRReconnected),
      isOvertaken: take(interruptions),
    });
    if (isOvertaken) {
      return;
    }
    if (isServiceBack) {
      pauses.reset();
    }
    yield* synchronize({isHidden: true});
  }
}

export function* leftoversSaga() {
  while (true) {
    yield* take(ends);
    yield* guarded(sendLeftovers)();
  }
}
