import {call, put, race, select} from 'typed-redux-saga';
import * as queue from '@/core/actions/queueActions';
import {isConnectedSelector, isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {
  needSyncFormAnswersSelector,
  needSyncPagesSelector,
  needSyncSelector,
} from '@/core/selectors/queuesSelectors';
import {putAndWait} from '@/core/store/workflows';
import {catchCloseQueue} from './catchCloseQueue';
import {isSyncSelector} from './syncSelectors';

/** Whether what is captured can go up now. */
export function* isOnline() {
  return (yield* select(isConnectedSelector)) && !(yield* select(isOfflineModeSelector));
}

/** The pages first: answers were given on them. */
function* sendQueues() {
  if (yield* select(needSyncPagesSelector)) {
    yield* putAndWait(
      queue.startProcessingPagesQueue(),
      queue.stopProcessingPagesQueue,
      queue.cancelProcessingPagesQueue,
    );
  }
  if (yield* select(needSyncFormAnswersSelector)) {
    yield* putAndWait(
      queue.startProcessingAnswersQueue(),
      queue.stopProcessingAnswersQueue,
      queue.cancelProcessingAnswersQueue,
    );
  }
}

type Look = Parameters<typeof queue.startSynchronization>[0];

function* run(look: Look) {
  if (!(yield* isOnline()) || !(yield* select(needSyncSelector))) {
    return;
  }
  yield* put(queue.startSynchronization(look));
  yield* race([call(sendQueues), call(catchCloseQueue)]);
  if (yield* select(isSyncSelector)) {
    yield* put(queue.finishSynchronization());
  }
}

let lastRun: Promise<unknown> = Promise.resolve();

/**
 * Sends all that waits. Two runs at once would send some of it twice, so they go one after the other.
 * Whatever closes a run ends its waits too.
 */
export function* synchronize(look?: Look) {
  const before = lastRun;
  let end = () => {};
  lastRun = new Promise<void>(resolve => {
    end = resolve;
  });
  try {
    yield* call(() => before);
    yield* run(look);
  } finally {
    end();
  }
}
