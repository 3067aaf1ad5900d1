import {call, put, race, select} from 'typed-redux-saga';
import * as queue from '@/core/actions/queueActions';
import {isConnectedSelector, isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {needSyncSelector, pagesQueueSelector} from '@/core/selectors/queuesSelectors';
import {putAndWait} from '@/core/store/workflows';
import {takeAnswersToSend} from './answersOfPages';
import {catchCloseQueue} from './catchCloseQueue';
import {isSyncSelector} from './syncSelectors';

/** Whether what is captured can go up now. */
export function* isOnline() {
  return (yield* select(isConnectedSelector)) && !(yield* select(isOfflineModeSelector));
}

/** The pages first: answers were given on them. */
function* sendQueues() {
  const pages = yield* select(pagesQueueSelector);
  if (pages.length > 0) {
    yield* putAndWait(
      queue.startProcessingPagesQueue(pages),
      queue.stopProcessingPagesQueue,
      queue.cancelProcessingPagesQueue,
    );
  }
  const answers = yield* takeAnswersToSend();
  if (answers.length > 0) {
    yield* putAndWait(
      queue.startProcessingAnswersQueue(answers),
      queue.stopProcessingAnswersQueue,
      queue.cancelProcessingAnswersQueue,
    );
  }
}

function* run(isSyncModal: boolean) {
  if (!(yield* isOnline()) || !(yield* select(needSyncSelector))) {
    return;
  }
  yield* put(queue.startSynchronization({isSyncModal}));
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
export function* synchronize({isSyncModal = false} = {}) {
  const before = lastRun;
  let end = () => {};
  lastRun = new Promise<void>(resolve => {
    end = resolve;
  });
  try {
    yield* call(() => before);
    yield* run(isSyncModal);
  } finally {
    end();
  }
}
