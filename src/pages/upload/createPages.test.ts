import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {addContentPageToState, resetContentPages} from '@/core/actions/pageActions';
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import type {NewMediaFile, ServerPage} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';
import {createPages} from './createPages';
import {fakePageGenerator} from './fakePageGenerator';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: jest.fn()}}));

it('looks for a page without an answer only among those made since its photo was taken', async () => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    preloadedState: {...fresh, currentUser: {Id: 3} as typeof fresh.currentUser},
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  const earlier = {Id: 40, Owner: {Id: 3}} as ServerPage;
  const asked: string[] = [];
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    asked.push(`${data.method} ${data.url}`);
    if (asked.length === 1) {
      throw new ApiConnectionError();
    }
    return {status: 200, data: data.method === 'post' ? {Id: 41} : [earlier]};
  }) as typeof apiFetch);

  store.dispatch(addContentPageToState(earlier));
  const file = {path: 'a.jpg', contentId: 101} as NewMediaFile;
  const photo = await saga.run(fakePageGenerator, file).toPromise();
  // Another session is opened, or the user has to sign in again.
  store.dispatch(resetContentPages());
  await saga.run(createPages, photo, 'https://media.example/a.jpg').toPromise();
  expect(asked).toEqual(['post /api/pages', 'get /api/pages/bycontent/101', 'post /api/pages']);
});
