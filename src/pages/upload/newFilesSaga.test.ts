import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {uploadMediaFiles} from '@/core/actions/pageActions';
import type {NewMediaFile} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';
import {newFilesSaga} from './newFilesSaga';

jest.mock('@/core/files/position', () => ({getGeolocation: async () => null}));
jest.mock('@/core/files/temporaryMedia', () => ({
  keepForUpload: async (path: string) => ({path, isDiskFull: false}),
  removeOriginal: jest.fn(),
}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({}));

it('prepares all picked photos in one step, and keeps them when the network is gone', async () => {
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(newFilesSaga);
  const seen = new Set<string>();
  store.subscribe(() => {
    const {pagesQueue} = store.getState().session.queues;
    const preparing = pagesQueue.filter(({preparingRun}) => preparingRun);
    seen.add([preparing, pagesQueue].map(({length}) => length).join(' '));
  });
  const photos = ['a.jpg', 'b.jpg', 'c.jpg'].map(path => ({path, isNewFile: false}));
  store.dispatch(uploadMediaFiles(photos as NewMediaFile[]));
  await new Promise(resolve => setTimeout(resolve, 200));
  expect([...seen]).toEqual(['0 0', '1 1', '2 2', '3 3', '0 3']);
});
