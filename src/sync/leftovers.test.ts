import {put, takeEvery} from 'typed-redux-saga';
import {disconnect, reconnect, signalRReconnected} from '@/core/actions/appActions';
import * as queue from '@/core/actions/queueActions';
import type {FakePage} from '@/core/records/page';
import {startStore} from '@/testing/startStore';
import {leftoversSaga} from './leftoversSaga';
import {isSyncScreenVisibleSelector} from './syncSelectors';

/** A service that gives no answer. */
function* failToSend() {
  yield* takeEvery(queue.startProcessingPagesQueue, function* () {
    yield* put(queue.stopProcessingPagesQueue());
  });
}

/**
 * The order matters: the finish wakes the saga, which looks at once whether the app is online and
 * something waits, and goes back to sleep if not.
 */
const start = () => {
  const store = startStore({workflows: [leftoversSaga, failToSend]});
  store.dispatch(reconnect());
  store.dispatch(queue.addPageToPagesQueue({pageId: 5} as FakePage));
  store.dispatch(queue.finishSynchronization());
  return {
    ...store,
    runs: () => store.types().filter(type => type === queue.startSynchronization.type).length,
  };
};

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(1000 * seconds);

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('what a run leaves waiting goes up by itself and unseen, each time after a longer pause', async () => {
  const {subscribe, getState, runs} = start();
  const seen = new Set<boolean>();
  subscribe(() => seen.add(isSyncScreenVisibleSelector(getState())));
  await pass(5);
  expect(runs()).toBe(1);
  // The first pause is 5 seconds and the second 10, so the next run is due at 15, not at 14.
  await pass(9);
  expect(runs()).toBe(1);
  await pass(1);
  expect(runs()).toBe(2);
  expect([...seen]).toEqual([false]);
});

it('after many vain tries the next one comes within ten minutes', async () => {
  const {runs} = start();
  await pass(3600);
  const before = runs();
  // 600 seconds is the longest pause, so this span holds exactly one run.
  await pass(600);
  expect(runs()).toBe(before + 1);
});

it('goes up as soon as the service is back after long trouble, and soon again', async () => {
  const {dispatch, runs} = start();
  await pass(3600);
  const before = runs();
  dispatch(signalRReconnected());
  await pass(0);
  expect(runs()).toBe(before + 1);
  // The reconnection also resets the pauses, so the next is 5 seconds again.
  await pass(5);
  expect(runs()).toBe(before + 2);
});

it('nothing goes up by itself after the network has gone', async () => {
  const {dispatch, runs} = start();
  dispatch(disconnect());
  await pass(3600);
  expect(runs()).toBe(0);
});
