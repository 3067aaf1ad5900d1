import {configureStore, isAnyOf, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {call, put, select} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';
import {addNotification} from '@/core/actions/noticeActions';
import {
  addFilesSuccess,
  resetFileUploaderId,
  uploadFileToSession,
} from '@/core/actions/pageActions';
import {
  addPageToFailedPagesList,
  addPageToPagesQueue,
  changePageInPagesQueue,
  removePageFromPagesQueue,
  startProcessingPagesQueue,
  stopProcessingPagesQueue,
} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import {removeTempFile} from '@/core/files/temporaryMedia';
import {runId} from '@/core/helpers/ids';
import type {FakePage, ServerPage} from '@/core/records/page';
import type {RootState} from '@/core/store/rootReducer';
import {setStateSaver} from '@/core/store/saveState';
import {waitingWorkReducer} from '@/sync/queuesReducer';
import {createPages, findMadePages} from './createPages';
import {pagesQueueSaga} from './pagesQueueSaga';
import {uploadFileToSessionSaga} from './uploadFileToSessionSaga';

jest.mock('@/core/services', () => ({
  signalR: {pageAdded: jest.fn()},
  authService: {getCaller: jest.fn()},
}));
jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/files/temporaryMedia', () => ({removeTempFile: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('./createPages', () => ({createPages: jest.fn(), findMadePages: jest.fn()}));

const page = {pageId: 5, contentId: 101, folderId: 7, blobAddress: 'blob', thumbnailUrl: 'f.jpg'};

const start = () => {
  const seen: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (state: RootState | undefined, action) => {
      seen.push(action);
      return {
        appSettings: {offlineMode: {isOffline: false}},
        session: {...waitingWorkReducer(state?.session, action), parkedWork: {}},
        currentContentPages: {selectedPage: {selectedPage: null}},
      } as unknown as RootState;
    },
    middleware: getDefault => getDefault({serializableCheck: false}).concat(saga),
  });
  saga.run(uploadFileToSessionSaga);
  saga.run(pagesQueueSaga);
  store.dispatch(addPageToPagesQueue(page as FakePage));
  const upload = async () => {
    store.dispatch(uploadFileToSession(page as FakePage));
    await new Promise(resolve => setTimeout(resolve, 0));
  };
  return {dispatch: store.dispatch, upload, seen};
};

/** The page and its file are gone, and the user hears nothing of it. */
const expectQuietRemoval = (seen: UnknownAction[]) => {
  expect(seen.filter(removePageFromPagesQueue.match)).toEqual([removePageFromPagesQueue(5)]);
  expect(removeTempFile).toHaveBeenCalledTimes(1);
  const isHeard = isAnyOf(appError, addNotification, addPageToFailedPagesList);
  expect(seen.filter(isHeard)).toEqual([]);
};

it('moves a page that left its folder while the service made it', async () => {
  const {dispatch, upload, seen} = start();
  const moveTo = (folderId: number | null) => changePageInPagesQueue({pageId: 5, folderId});
  jest.mocked(createPages).mockImplementation(function* () {
    yield* put(moveTo(8));
    return [{Id: 40, FolderId: 7} as ServerPage];
  });
  jest.mocked(apiFetch).mockImplementationOnce(async () => {
    dispatch(moveTo(null));
    return {} as never;
  });

  await upload();
  const moves = jest.mocked(apiFetch).mock.calls.map(([{data}]) => data.data);
  expect(moves).toEqual([
    {folderId: 8, pageIds: [40]},
    {folderId: null, pageIds: [40]},
  ]);
  const uploaded = seen.filter(addFilesSuccess.match).flatMap(({payload}) => payload.newPageList);
  expect(uploaded).toEqual([{Id: 40, FolderId: null}]);
});

it('takes back from the service what was deleted while the service made it', async () => {
  const {dispatch, upload, seen} = start();
  const steps: string[] = [];
  setStateSaver(async () => steps.push('saved') > 0);
  jest
    .mocked(apiFetch)
    .mockClear()
    .mockImplementation(async () => {
      steps.push('removed');
      return {status: 200, data: null as never};
    });
  jest.mocked(removeTempFile).mockClear();
  jest.mocked(createPages).mockImplementation(function* () {
    yield* put(changePageInPagesQueue({pageId: 5}));
    dispatch(changePageInPagesQueue({pageId: 5, isDeleted: true}));
    return [{Id: 40, FolderId: 7} as ServerPage];
  });
  await upload();
  expect(jest.mocked(apiFetch).mock.calls).toEqual([
    [{data: {method: 'delete', url: '/api/pages/40'}}],
  ]);
  expect(steps).toEqual(['saved', 'removed']);
  expect(seen.filter(addFilesSuccess.match)).toEqual([]);
  expectQuietRemoval(seen);
});

it('makes nothing of what was deleted before its turn, but looks for what was made before', async () => {
  const {dispatch, upload, seen} = start();
  jest.mocked(apiFetch).mockClear().mockResolvedValue({status: 200, data: null});
  jest.mocked(removeTempFile).mockClear();
  jest.mocked(createPages).mockClear();
  jest.mocked(findMadePages).mockImplementation(function* () {
    yield* select();
    return [{Id: 41} as ServerPage];
  });
  dispatch(changePageInPagesQueue({pageId: 5, isDeleted: true}));
  await upload();
  expect(createPages).not.toHaveBeenCalled();
  expect(jest.mocked(apiFetch).mock.calls).toEqual([
    [{data: {method: 'delete', url: '/api/pages/41'}}],
  ]);
  expect(seen.filter(addFilesSuccess.match)).toEqual([]);
  expectQuietRemoval(seen);
});

it.each([
  {preparingRun: runId, sent: 0},
  {preparingRun: runId + 1, sent: 1},
])('waits for a file only while this run is writing to it: $sent', async ({preparingRun, sent}) => {
  const {dispatch, upload, seen} = start();
  jest.mocked(createPages).mockImplementation(function* () {
    yield* select();
    return [{Id: 40, FolderId: 7} as ServerPage];
  });
  dispatch(changePageInPagesQueue({pageId: 5, preparingRun}));
  await upload();
  expect(seen.filter(addFilesSuccess.match)).toHaveLength(sent);
  dispatch(changePageInPagesQueue({pageId: 5, preparingRun: undefined}));
});

it('lets go of its progress before the next upload begins with its outcome', async () => {
  const {upload, seen} = start();
  jest.mocked(createPages).mockImplementation(function* () {
    yield* put(changePageInPagesQueue({pageId: 5}));
    return [{Id: 40, FolderId: 7} as ServerPage];
  });
  await upload();
  const types = seen.map(({type}) => type);
  expect(types.indexOf(resetFileUploaderId.type)).toBeLessThan(types.indexOf(addFilesSuccess.type));
});

it('a run that comes to a photo of the call while it goes up sends it no second time', async () => {
  const {dispatch, seen} = start();
  const {promise: isMade, resolve: make} = Promise.withResolvers<boolean>();
  jest
    .mocked(createPages)
    .mockClear()
    .mockImplementation(function* () {
      yield* call(() => isMade);
      return [{Id: 41, FolderId: 7} as ServerPage];
    });
  const snapshot = {...page, isSnapshot: true} as FakePage;
  dispatch(uploadFileToSession(snapshot));
  dispatch(startProcessingPagesQueue());
  make(true);
  await new Promise(resolve => setTimeout(resolve, 0));
  expect(createPages).toHaveBeenCalledTimes(1);
  expect(seen.map(({type}) => type)).toContain(stopProcessingPagesQueue.type);
});
