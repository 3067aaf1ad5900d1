import {call, put, race, select} from 'typed-redux-saga';
import * as queue from '@/core/actions/queueActions';
import {isConnectedSelector, isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {
  needSyncFormAnswersSelector,
  needSyncPagesSelector,
  needSyncSelector,
} from '@/core/selectors/queuesSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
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

type Look = NonNullable<Parameters<typeof queue.startSynchronization>[0]>;

/** A window that comes later would lie over whatever its user does by then. */
const LATEST_WINDOW = 1000;

function* run(look: Look, askedAt: number) {
  if (!(yield* isOnline()) || !(yield* select(needSyncSelector))) {
    return;
  }
  const isLate = Date.now() - askedAt > LATEST_WINDOW;
  const isInCall = yield* select(isStartedContentSelector);
  yield* put(queue.startSynchronization({...look, isHidden: look.isHidden || isLate || isInCall}));
  yield* race([call(sendQueues), call(catchCloseQueue)]);
  if (yield* select(isSyncSelector)) {
    yield* put(queue.finishSynchronization());
  }
}

let lastRun: Promise<unknown> = Promise.resolve();

/**
 * Sends all that waits. Two runs at once would send some of it twice, so they go one after the other.
 * Whatever closes a run ends its waits too. `askedAt`: when its user did what the run is for.
 */
export function* synchronize(look: Look = {}, askedAt = Date.now()) {
  const before = lastRun;
  let end = () => {};
  lastRun = new Promise<void>(resolve => {
    end = resolve;
  });
  try {
    yield* call(() => before);
    yield* run(look, askedAt);
  } finally {
    end();
  }
}
