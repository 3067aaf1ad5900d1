/*
 * Runs the page sagas on a real Redux store and checks what the user would notice: the page list,
 * the notices and whether a request went out. The tests play the service themselves by dispatching
 * its success and failure actions, so nothing reaches a network. A fixed state surrounds the one
 * slice that is really reduced, and each action that reaches the reducer is recorded. Alerts,
 * temporary files, navigation and the hub are mocked, and the tests press alert buttons by their
 * text.
 */
import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {resetSelectedQuestion} from '@/core/actions/formActions';
import {addNotification} from '@/core/actions/noticeActions';
import * as actions from '@/core/actions/pageActions';
import {removePageFromPagesQueue} from '@/core/actions/queueActions';
import {ApiServerError} from '@/core/api/apiErrors';
import {removeTempFile} from '@/core/files/temporaryMedia';
import type {ContentPage, FakePage, ServerPage} from '@/core/records/page';
import {signalR} from '@/core/services';
import type {RootState} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import {currentContentPagesReducer} from './currentContentPagesReducer';
import {pagesSaga} from './pagesSaga';

// Jest hoists these mocks above the imports, so the sagas get the mocked modules when they are
// loaded.
jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/core/files/temporaryMedia', () => ({removeTempFile: jest.fn()}));
jest.mock('@/core/navigation/navigationService', () => ({navigateToRoute: jest.fn()}));
jest.mock('@/core/services', () => ({signalR: {notifyPageDeleted: jest.fn()}}));

/**
 * Builds a page in the form the service sends. The extra fields are spread last and so override
 * the defaults. Owner 11 is also the signed-in user of the store below.
 */
const server = (Id: number, more: Partial<ServerPage> = {}): ServerPage => ({
  Id,
  Name: `Page ${Id}`,
  Order: Id,
  CreatedOn: '2026-03-01T08:30:00Z',
  ContentType: 10,
  Owner: {Id: 11, Name: 'Ann'},
  FolderId: null,
  ...more,
});

/**
 * The same session id as in the fixed state below, so answers to this request belong to the open
 * session.
 */
const ofSession = {contentId: 101};

/**
 * By default user 11 owns the session and the selected question lies in folder 7, which is not
 * among the session's folders (only 8 is). A null folderId stays null, as defaults replace only
 * undefined, and stands for the main folder.
 */
const start = ({ownerId = 11, folderId = 7}: {ownerId?: number; folderId?: number | null} = {}) => {
  const seen: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    // Builds the whole state anew for each action, but only currentContentPages depends on the
    // action. Queues, folders and reviews stay as written, whatever the sagas dispatch. Recording
    // here also catches the actions that the sagas put themselves.
    reducer: (state: RootState | undefined, action) => {
      seen.push(action);
      return {
        currentUser: {Id: 11},
        appSettings: {offlineMode: {isOffline: false}, tenantSettings: {}},
        session: {
          content: {contentId: 101, ownerId},
          contentFolders: [{id: 8}],
          contentReviews: [{isReviewContentDisabled: true, pagesIds: [3]}],
          queues: {pagesQueue: [], failedToUploadPagesList: []},
          parkedWork: {
            11: {queues: {pagesQueue: [{thumbnailUrl: 'parked'}], failedToUploadPagesList: []}},
          },
          relatedPageIds: {9: null, 10: 1},
        },
        forms: {selectedQuestion: {selectedQuestionFolder: {id: folderId}}},
        currentContentPages: currentContentPagesReducer(state?.currentContentPages, action),
      } as unknown as RootState;
    },
    // The serializability check is off because a refused deletion carries an ApiServerError
    // instance, which is not a plain object.
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  // Must follow the creation of the store, since redux-saga refuses to run before its middleware
  // is mounted, and must precede the first action of a test, or the watchers would miss it.
  saga.run(pagesSaga);
  // Plays one whole load of the page list: the request first, then a success that names the same
  // request.
  const answer = (...data: ServerPage[]) => {
    store.dispatch(actions.getContentMediaRequest(ofSession));
    store.dispatch(
      actions.getContentMediaSuccess({request: ofSession, response: {status: 200, data}}),
    );
  };
  return {
    put: store.dispatch,
    answer,
    // Keeps the order of the store, so the tests also check where a page lands.
    ids: () => store.getState().currentContentPages.pages.pageList.map(({pageId}) => pageId),
    // The cast hides the undefined of a page that is not in the list, so ask only for ids that
    // were answered before.
    page: (id: number) =>
      store
        .getState()
        .currentContentPages.pages.pageList.find(({pageId}) => pageId === id) as ContentPage,
    notices: () => seen.filter(addNotification.match).map(({payload}) => payload.text),
    // Takes an action creator as it is, because Redux Toolkit puts the type on the creator too.
    has: ({type}: {type: string}) => seen.some(action => action.type === type),
  };
};

const done = (pageId: number) =>
  actions.removePageSuccess({request: {pageId}, response: {status: 200, data: undefined}});
/**
 * The status decides the outcome: the default 500 brings the page back with this message as the
 * notice, while 404 counts as deleted.
 */
const refused = (pageId: number, status = 500) =>
  actions.removePageFailed({
    request: {pageId},
    error: new ApiServerError(status, {Error: {Message: 'The page is being exported.'}}),
  });

// Pages 1 and 2 leave before any answer, so [3] is left. The refusal puts 2 back at the end,
// giving [3, 2], and the 404 for page 3 leaves [2].
it('takes deleted pages away at once; each comes back or goes for all by its own answer', () => {
  const {put, answer, ids, notices} = start();
  answer(server(1), server(2), server(3));
  put(actions.removeContentPage({contentId: 101, pageId: 1}));
  put(actions.removeContentPage({contentId: 101, pageId: 2}));
  expect(ids()).toEqual([3]);
  put(refused(2));
  expect(ids()).toEqual([3, 2]);
  expect(notices()).toEqual(['The page is being exported.']);
  // Checked before the first success, to prove that neither the early removal nor the refusal
  // tells the hub.
  expect(signalR.notifyPageDeleted).not.toHaveBeenCalled();
  put(done(1));
  // Deleted by an earlier try, whose answer was lost: nobody has told the others.
  put(actions.removeContentPage({contentId: 101, pageId: 3}));
  put(refused(3, 404));
  expect(ids()).toEqual([2]);
  expect(jest.mocked(signalR.notifyPageDeleted).mock.calls).toEqual([
    [101, 1],
    [101, 3],
  ]);
});

it('adds a loaded page to the list, but not the one that the viewer asked for', () => {
  const {put, answer, ids} = start();
  answer(server(1));
  // The extra fields come after contentId and can replace it, as for page 4, whose request names
  // session 102 while 101 is open.
  const load = (Id: number, more: object) =>
    put(
      actions.getPageSuccess({
        request: {pageId: Id, contentId: 101, ...more},
        response: {status: 200, data: server(Id)},
      }),
    );
  load(2, {});
  load(3, {onOpen: true});
  load(4, {contentId: 102});
  expect(ids()).toEqual([1, 2]);
});

it.each([
  ['of somebody else', {ownerId: 12, folderId: 7}, true, true],
  [
    'of somebody else, with the question in a folder that is still there',
    {ownerId: 12, folderId: 8},
    true,
    false,
  ],
  [
    'of somebody else, with the question in the main folder',
    {ownerId: 12, folderId: null},
    true,
    false,
  ],
  ['of their own', {ownerId: 11, folderId: 7}, false, false],
])('who may open folders changes in a session %s', (_, session, isTold, isQuestionReset) => {
  // Owner 12 makes the session somebody else's for user 11. The folders answer is empty, but the
  // fixed state still lists folder 8, so a question in folder 8 keeps its place while one in
  // folder 7 is reset.
  const {put, notices, has} = start(session);
  put(actions.contentMediaFolderPermissionsChanged());
  const response = {status: 200, data: []};
  put(actions.getContentMediaFoldersSuccess({request: ofSession, response}));
  expect(notices()).toEqual(isTold ? ['Folder rights have been changed'] : []);
  expect(has(resetSelectedQuestion)).toBe(isQuestionReset);
});

describe('deleting a page', () => {
  // Presses the button of the latest alert; without an alert or such a button nothing happens. The
  // two awaited promises let the work that continues after the press run before the test looks.
  const answerAlert = async (answer: 'Yes' | 'No') => {
    const [, , buttons] = jest.mocked(showAlert).mock.lastCall ?? [];
    buttons?.find(({text}) => text === answer)?.onPress?.();
    await Promise.resolve();
    await Promise.resolve();
  };
  // Pages made by this share one PDF address and differ in their index, so they count as one
  // document.
  const plan = (Id: number, PdfPageIndex: number) => server(Id, {PdfPageIndex, PdfURL: 'plan.pdf'});

  it.each([
    [1, 'Yes', [2, 3, 4, 5], []],
    [1, 'No', [1, 2, 3, 4, 5], []],
    [3, 'Yes', [1, 2, 3, 4, 5], ['You cannot remove page which is on review']],
    [4, 'Yes', [1, 2, 3], []],
    [5, 'Yes', [1, 2, 3, 4, 5], ['You can delete only first PDF page']],
  ] as const)('page %i, %s', async (id, choice, left, told) => {
    const {put, answer, ids, page, notices} = start();
    // Page 3 is in the review of the fixed state and is refused. Pages 4 and 5 are the first and
    // second page of one PDF: deleting 4 takes 5 along and leaves [1, 2, 3], while 5 alone is
    // refused.
    answer(server(1), server(2), server(3), plan(4, 1), plan(5, 2));
    put(actions.deletePage(page(id)));
    await answerAlert(choice);
    expect(ids()).toEqual(left);
    expect(notices()).toEqual(told);
  });

  it.each([
    ['that waits for its upload needs no service', 'waiting', 1],
    ['whose owner lost the sign-in while asked leaves him the file', 'parked', 0],
  ])('%s', async (_, thumbnailUrl, removals) => {
    const {put, has} = start();
    // Both rows count calls of the same mock, so the removal of the first row must not be counted
    // in the second, which expects 0.
    jest.mocked(removeTempFile).mockClear();
    // The fixed state relates page 9 to null, so there is nothing to request. The thumbnail
    // 'parked' also stands in the parked queue of user 11, which still needs the file; 'waiting'
    // does not, so that file is removed once.
    put(actions.deletePage({pageId: 9, isFakePage: true, thumbnailUrl} as FakePage));
    await answerAlert('Yes');
    expect(has(removePageFromPagesQueue)).toBe(true);
    expect(has(actions.removePageRequest)).toBe(false);
    expect(removeTempFile).toHaveBeenCalledTimes(removals);
  });

  it('that has gone up while the user was asked deletes what the service made of it', async () => {
    const {put, answer, ids, has} = start();
    answer(server(1), server(2));
    // The fixed state relates the waiting page 10 to page 1, so confirming takes page 1 out of the
    // list and leaves [2].
    put(actions.deletePage({pageId: 10, isFakePage: true} as FakePage));
    await answerAlert('Yes');
    expect(ids()).toEqual([2]);
    expect(has(actions.removePageRequest)).toBe(true);
  });
});
