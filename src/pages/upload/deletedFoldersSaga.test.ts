/*
 * Checks when a queued photo whose folder is missing moves to the main gallery by itself. Each
 * case queues the photo, reports a folder list without its folder, lets the mocked service answer
 * with the trash, and reads the queue afterwards.
 */
import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {getContentMediaFoldersSuccess} from '@/core/actions/pageActions';
import {addPageToPagesQueue} from '@/core/actions/queueActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {FakePage} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';
import {deletedFoldersSaga} from './deletedFoldersSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

/**
 * The same folder twice: at the top, and inside folder 3, which the loaded list calls private.
 */
const open = {Id: 7, ParentId: null, IsPrivate: false};
const inner = {Id: 7, ParentId: 3, IsPrivate: false};

// Each row gives the expected folder id, the folders in the trash and extra fields of the photo.
it.each([
  ['moves to the main one when all could open it', null, [open], {}],
  ['stays when it is closed to the user', 7, [], {}],
  ['stays when it became private before it was deleted', 7, [{...open, IsPrivate: true}], {}],
  ['stays when the folder around it is private', 7, [inner], {}],
  ['stays when nobody says whether it was private', 7, [{Id: 7, ParentId: null}], {}],
  ['stays when it was taken for a private one', 7, [open], {isFolderPrivate: true}],
])('a photo whose folder is missing %s', async (_, folderId, deleted, more) => {
  jest.mocked(apiFetch).mockResolvedValue({data: deleted} as never);
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(deletedFoldersSaga);
  // Queued before the list arrives, because the saga asks for the trash only when a lost page is
  // waiting.
  store.dispatch(
    addPageToPagesQueue({pageId: 5, contentId: 101, folderId: 7, ...more} as FakePage),
  );
  store.dispatch(
    getContentMediaFoldersSuccess({
      request: {contentId: 101},
      response: {status: 200, data: [{Id: 3, ParentId: null, IsPrivate: true}] as never},
    }),
  );
  // Lets the pending promises of the saga settle first.
  await new Promise(resolve => setTimeout(resolve, 0));
  const [page] = store.getState().session.queues.pagesQueue;
  // A moved photo has no folder and is no longer marked as lost; one that stays keeps both 7 and
  // the mark.
  expect([page.folderId, page.isFolderGone]).toEqual([folderId, folderId !== null]);
});
