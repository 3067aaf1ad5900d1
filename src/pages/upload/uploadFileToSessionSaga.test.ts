import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {put} from 'typed-redux-saga';
import {addFilesSuccess, uploadFileToSession} from '@/core/actions/pageActions';
import {addPageToPagesQueue, changePageInPagesQueue} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {FakePage, ServerPage} from '@/core/records/page';
import type {RootState} from '@/core/store/rootReducer';
import {waitingWorkReducer} from '@/sync/queuesReducer';
import {createPages} from './createPages';
import {uploadFileToSessionSaga} from './uploadFileToSessionSaga';

jest.mock('@/core/services', () => ({signalR: {pageAdded: jest.fn()}}));
jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/files/temporaryMedia', () => ({removeTempFile: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('./createPages', () => ({createPages: jest.fn()}));

const page = {pageId: 5, contentId: 101, folderId: 7, blobAddress: 'blob', thumbnailUrl: 'f.jpg'};

it('moves a page that left its folder while the service made it', async () => {
  const saga = createSagaMiddleware();
  const uploaded: ServerPage[] = [];
  const store = configureStore({
    reducer: (state: RootState | undefined, action) => {
      if (addFilesSuccess.match(action)) {
        uploaded.push(...action.payload.newPageList);
      }
      return {
        appSettings: {offlineMode: {isOffline: false}},
        session: waitingWorkReducer(state?.session, action),
        currentContentPages: {selectedPage: {selectedPage: null}},
      } as unknown as RootState;
    },
    middleware: getDefault => getDefault({serializableCheck: false}).concat(saga),
  });
  saga.run(uploadFileToSessionSaga);
  const moveTo = (folderId: number | null) => changePageInPagesQueue({pageId: 5, folderId});
  jest.mocked(createPages).mockImplementation(function* () {
    yield* put(moveTo(8));
    return [{Id: 40, FolderId: 7} as ServerPage];
  });
  jest.mocked(apiFetch).mockImplementationOnce(async () => {
    store.dispatch(moveTo(null));
    return {} as never;
  });

  store.dispatch(addPageToPagesQueue(page as FakePage));
  store.dispatch(uploadFileToSession(page as FakePage));
  await new Promise(resolve => setTimeout(resolve, 0));
  const moves = jest.mocked(apiFetch).mock.calls.map(([{data}]) => data.data);
  expect(moves).toEqual([
    {folderId: 8, pageIds: [40]},
    {folderId: null, pageIds: [40]},
  ]);
  expect(uploaded).toEqual([{Id: 40, FolderId: null}]);
});
