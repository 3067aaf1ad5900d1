import type {Action} from '@reduxjs/toolkit';
import {delay, put, select, takeLatest} from 'typed-redux-saga';
import {disconnect, resetAppData} from '@/core/actions/appActions';
import * as queue from '@/core/actions/queueActions';
import {createPauses} from '@/core/api/pauses';
import {needSyncPagesSelector, needSyncSelector} from '@/core/selectors/queuesSelectors';
import {restoreStateLate} from '@/core/store/persistence/restoredReducer';
import {guarded} from '@/core/store/workflows';
import {takeAnswersToSend} from './answersOfPages';
import {isOnline} from './synchronize';

const ends: string[] = [
  queue.finishSynchronization.type,
  queue.stopProcessingAnswersQueue.type,
  // What was stored has come to a user who is online already.
  restoreStateLate.type,
];

/**
 * What still waits after a run got no answer, although the app is online. Nothing else would send it
 * before the user captures again or the network goes.
 */
export function* leftoversSaga() {
  // A run lies over whatever the user is doing.
  const pauses = createPauses(60_000, 10 * 60_000);

  function* sendLater({type}: Action) {
    if (!ends.includes(type)) {
      return;
    }
    if (!(yield* select(needSyncSelector))) {
      pauses.reset();
      return;
    }
    yield* delay(pauses.next());
    if (!(yield* isOnline())) {
      return;
    }
    yield* put(
      (yield* select(needSyncPagesSelector))
        ? queue.startUploadFailedToUploadItems()
        : queue.startProcessingAnswersQueue(yield* takeAnswersToSend()),
    );
  }

  // Whatever else happens to the queues ends the pause.
  const starts = [queue.startSynchronization, queue.startProcessingAnswersQueue];
  yield* takeLatest([...ends, ...starts, disconnect, resetAppData], guarded(sendLater));
}
