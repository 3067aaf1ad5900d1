import {call, put, race, select, take} from 'typed-redux-saga';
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

export function* waitForEndOfRun() {
  while (yield* select(isSyncSelector)) {
    yield* take([queue.finishSynchronization, queue.cancelSynchronization]);
  }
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

/**
 * Sends all that waits, in one run after another: two at once would send some of it twice. Whatever
 * closes the run ends its waits too.
 */
export function* synchronize({isSyncModal = false} = {}) {
  yield* waitForEndOfRun();
  if (!(yield* isOnline()) || !(yield* select(needSyncSelector))) {
    return;
  }
  yield* put(queue.startSynchronization({isSyncModal}));
  yield* race([call(sendQueues), call(catchCloseQueue)]);
  if (yield* select(isSyncSelector)) {
    yield* put(queue.finishSynchronization());
  }
}
