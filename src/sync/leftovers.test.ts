import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {disconnect, reconnect} from '@/core/actions/appActions';
import * as queue from '@/core/actions/queueActions';
import type {FakePage} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';
import {leftoversSaga} from './leftoversSaga';

const start = () => {
  const seen: string[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action) => {
      seen.push(action.type);
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(leftoversSaga);
  store.dispatch(reconnect());
  store.dispatch(queue.addPageToPagesQueue({pageId: 5} as FakePage));
  return {
    ...store,
    runs: () => seen.filter(type => type === queue.startUploadFailedToUploadItems.type).length,
  };
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('what a run leaves waiting goes up by itself, each time after a longer pause', async () => {
  const {dispatch, runs} = start();
  dispatch(queue.finishSynchronization());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(runs()).toBe(1);
  dispatch(queue.finishSynchronization());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(runs()).toBe(1);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(runs()).toBe(2);
});

it('after many vain tries the next one comes within ten minutes', async () => {
  const {dispatch, runs} = start();
  for (let tries = 1; tries <= 8; tries++) {
    dispatch(queue.finishSynchronization());
    await jest.advanceTimersByTimeAsync(600_000);
    expect(runs()).toBe(tries);
  }
});

it('nothing goes up by itself after the network has gone', async () => {
  const {dispatch, runs} = start();
  dispatch(queue.finishSynchronization());
  dispatch(disconnect());
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(runs()).toBe(0);
});
