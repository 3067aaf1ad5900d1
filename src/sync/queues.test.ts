/*
 * Checks how waiting pages and answers are queued, replaced, moved and kept for their owner,
 * mostly by folding a list of actions over a bare start state and reading the queues that come
 * out. The two tests about what the user sees run in a whole store instead, as their selectors
 * read the root state. The last group signs users in and out around the same captured work, to
 * show that it is parked under its owner and comes back whole.
 */
import type {UnknownAction} from '@reduxjs/toolkit';
import {resetAppData, setOnlineModeSuccess} from '@/core/actions/appActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import {getUserSuccess} from '@/core/actions/loginActions';
import {addFilesSuccess, getContentMediaFoldersSuccess} from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {
  closeSessionSuccess,
  discardWaitingWork,
  joinSessionConference,
} from '@/core/actions/sessionActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage, ServerPage} from '@/core/records/page';
import {startStore} from '@/testing/startStore';
import {withOwnedWork} from './ownedWork';
import {waitingWorkReducer} from './queuesReducer';
import {isSyncInSightSelector, isSyncScreenVisibleSelector} from './syncSelectors';

/**
 * The slice around the work is a constant here, so whatever changes in the state comes from the
 * waiting work and its owners.
 */
const reducer = withOwnedWork(
  (state = {isOpened: false}) => state,
  waitingWorkReducer,
  ({session}) => session,
);
/**
 * Nobody is signed in at the start, yet actions reach the queues, as no work is parked.
 */
const stateAfter = (...actions: UnknownAction[]) =>
  actions.reduce<ReturnType<typeof reducer>>(reducer, reducer(undefined, {type: 'START'}));

const answer = (FormControlId: number, FormTabsIds: number[], PageId: unknown, more = {}) =>
  ({answer: {FormControlId, FormTabsIds, PageId, ...more}, answerInfo: {}}) as AnswerQueueItem;
const page = (pageId: number) => ({pageId}) as FakePage;
/**
 * Page 7 has gone up and is known to the service as 40; later answers to 7 must find that id.
 */
const goneUp = addFilesSuccess({
  fakePageData: page(7),
  newPageList: [{Id: 40, Owner: {}} as ServerPage],
});
const waiting = (...actions: UnknownAction[]) => stateAfter(...actions).queues.formAnswersQueue;

describe('an answer that waits', () => {
  // Each row gives the tabs and page of the older answer; the newer one has tabs 1 and 2 on page
  // 40. The older goes when none of its tabs is missing among the newer's: [1] and [] fit, [1, 3]
  // doesn't because of 3. Page ids are compared with their type, so '40' is another page than 40.
  it.each([
    ['is replaced by a later one under the same tabs', [1, 2], 40, true],
    ['is replaced by one under more tabs', [1], 40, true],
    ['is replaced when it was given under no tab', [], 40, true],
    ['stays beside one under other tabs', [1, 3], 40, false],
    ['stays beside one on another page', [1, 2], '40', false],
  ])('%s', (_, tabs, pageId, isReplaced) => {
    const old = answer(7, tabs, pageId);
    const next = answer(7, [1, 2], 40);
    const add = queue.addActionToAnswersQueue;
    expect(waiting(add(old), add(next))).toEqual(isReplaced ? [next] : [old, next]);
  });

  it('outlives the outcome of an older one', () => {
    const newer = answer(7, [], 40, {CreatedOn: 'later'});
    const question = {controlId: 7, tabs: [], pageId: 40};
    const add = queue.addActionToAnswersQueue(newer);
    const remove = queue.removeActionFromAnswersQueue;
    // The outcome belongs to an answer created 'before', so the one created 'later' must still go
    // up. An outcome without `createdOn` removes the answer whatever its time.
    expect(waiting(add, remove({...question, createdOn: 'before'}))).toEqual([newer]);
    expect(waiting(add, remove({...question, createdOn: 'later'}))).toEqual([]);
    expect(waiting(add, remove(question))).toEqual([]);
  });

  it('gets back the page under which it was given when it is tried again', () => {
    const failed = {...answer(7, [], null), answerInfo: {oldPageId: 123}} as AnswerQueueItem;
    expect(waiting(queue.addActionsToAnswersQueue([failed]))[0].answer.PageId).toBe(123);
  });

  it('finds its page under the new id also when another run was discarded since', () => {
    // Discarding empties the queue but must keep the link from 7 to 40, or this answer would name
    // a page id the service doesn't know.
    const discard = queue.cancelProcessingAnswersQueue([]);
    const given = queue.addActionToAnswersQueue(answer(1, [], 7));
    expect(waiting(goneUp, discard, given)[0].answer.PageId).toBe(40);
  });
});

it('failed work that was put away shows again when the network is back', () => {
  const {dispatch, getState} = startStore();
  const isShown = () => isSyncScreenVisibleSelector(getState());
  dispatch(queue.addPageToFailedPagesList({page: page(1)}));
  expect(isShown()).toBe(true);
  dispatch(queue.postponeFailedToUploadItems());
  // A hidden run that starts and ends must not undo the postponing; only the return to online mode
  // does.
  dispatch(queue.startSynchronization({isHidden: true}));
  dispatch(queue.finishSynchronization());
  expect(isShown()).toBe(false);
  dispatch(setOnlineModeSuccess());
  expect(isShown()).toBe(true);
});

it('no upload shows in a call or comes up after it, but what has failed does', () => {
  const {dispatch, getState} = startStore();
  const isShown = () => isSyncScreenVisibleSelector(getState());
  dispatch(queue.startSynchronization());
  expect(isShown()).toBe(true);
  dispatch(joinSessionConference());
  dispatch(queue.addPageToFailedPagesList({page: page(1)}));
  expect(isShown()).toBe(false);
  dispatch(closeSessionSuccess());
  // The failed page brings the screen back after the call, while the upload begun before it stays
  // out of sight.
  expect([isShown(), isSyncInSightSelector(getState())]).toEqual([true, false]);
});

/**
 * The default content is the one that `folders` lists, so a page with another `contentId` must be
 * left alone by that list.
 */
const inFolder = (pageId: number, folderId: number, contentId = 101) =>
  ({pageId, folderId, contentId}) as FakePage;
const folders = (...list: {Id: number; IsPrivate?: boolean}[]) =>
  getContentMediaFoldersSuccess({
    request: {contentId: 101},
    response: {status: 200, data: list as never},
  });

it('leaves waiting pages as they are when a list of folders tells nothing new', () => {
  const list = folders({Id: 6}, {Id: 7, IsPrivate: true});
  const before = stateAfter(
    queue.addPagesToPagesQueue([inFolder(1, 6), inFolder(2, 7), inFolder(3, 8)]),
    queue.addPageToFailedPagesList({page: inFolder(10, 6)}),
    list,
  );
  const itemsOf = ({queues}: typeof before) => [
    ...queues.pagesQueue,
    ...queues.failedToUploadPagesList,
  ];
  const after = itemsOf(reducer(before, list));
  // Compared by identity, not by content: three queued pages and a failed one must be the very
  // same objects after the second list.
  expect(itemsOf(before).map((item, index) => item === after[index])).toEqual(Array(4).fill(true));
});

// Page 1 moves, as folder 6 was listed as open to all. Folder 7 was private and 8 wasn't in the
// list, so their pages stay put and are marked as gone. Folder 9 still exists, and page 5 belongs
// to content 102, which the list doesn't cover. The failed page 10 follows the same rule as page
// 1.
it('lets a page go up into the main folder only when its own is deleted and was never private', () => {
  const {pagesQueue, failedToUploadPagesList} = stateAfter(
    queue.addPagesToPagesQueue([
      inFolder(1, 6),
      inFolder(2, 7),
      inFolder(3, 8),
      inFolder(4, 9),
      inFolder(5, 5, 102),
    ]),
    queue.addPageToFailedPagesList({page: inFolder(10, 6)}),
    folders({Id: 6}, {Id: 7, IsPrivate: true}, {Id: 9}),
    deleteSessionFolder(6),
    deleteSessionFolder(7),
    // Closed to the user before.
    deleteSessionFolder(8),
  ).queues;
  const outcome = ({folderId, isFolderGone}: FakePage) => [folderId, Boolean(isFolderGone)];
  expect(pagesQueue.map(outcome)).toEqual([
    [null, false],
    [7, true],
    [8, true],
    [9, false],
    [5, false],
  ]);
  expect(failedToUploadPagesList.map(({page}) => outcome(page))).toEqual([[null, false]]);
});

it('forgets a deleted page also when it had failed by then', () => {
  const {pagesQueue, failedToUploadPagesList} = stateAfter(
    queue.addPagesToPagesQueue([page(1), page(2)]),
    queue.addPageToFailedPagesList({page: page(2)}),
    queue.removePageFromPagesQueue(1),
    queue.removePageFromPagesQueue(2),
  ).queues;
  // One removal must clear both lists, or page 2 could be sent again from among the failed.
  expect([...pagesQueue, ...failedToUploadPagesList]).toEqual([]);
});

describe('work that waits', () => {
  const signIn = (Id: number, TenantId: number) =>
    getUserSuccess({request: undefined, response: {status: 200, data: {Id, TenantId} as never}});
  // Fills each part that must survive: a queued page, a failed one and the link from page 7 to 40.
  // The sign-in stands first so that a test can slice it off.
  const capture = [
    signIn(1, 10),
    queue.addPageToPagesQueue(page(5)),
    queue.addPageToFailedPagesList({page: page(6)}),
    goneUp,
  ];
  const captured = stateAfter(...capture);
  const nothing = stateAfter();
  // Leaves out the owner and the parked work, which differ between states whose visible work is
  // equal.
  const workIn = ({queues, relatedPageIds}: typeof captured) => ({queues, relatedPageIds});

  it('is found by the first user when an older version has left it without a name', () => {
    const state = stateAfter(...capture.slice(1), resetAppData(), signIn(1, 10));
    expect(workIn(state)).toEqual(workIn(captured));
  });

  it('is found again by who captured it, and by nobody else', () => {
    const signedOut = stateAfter(...capture, resetAppData());
    expect(workIn(signedOut)).toEqual(workIn(nothing));
    // An owner is a user within a tenant: another user in tenant 10 and the same user in tenant 11
    // both count as strangers. Even their discarding removes only their own work.
    for (const other of [signIn(2, 10), signIn(1, 11)]) {
      const state = reducer(reducer(signedOut, other), discardWaitingWork());
      expect(workIn(state)).toEqual(workIn(nothing));
      const back = reducer(reducer(state, resetAppData()), signIn(1, 10));
      expect(workIn(back)).toEqual(workIn(captured));
    }
  });

  // After the sign-out the state still names the last user, so discarding then finds the work
  // parked under that name.
  it('goes when its owner says so, before the sign-out or after it', () => {
    for (const leave of [
      [discardWaitingWork(), resetAppData()],
      [resetAppData(), discardWaitingWork()],
    ]) {
      expect(workIn(stateAfter(...capture, ...leave, signIn(1, 10)))).toEqual(workIn(nothing));
    }
  });

  it('is not touched by what is told of it too late', () => {
    const late = [
      queue.removePageFromPagesQueue(5),
      queue.addPageToFailedPagesList({page: page(5)}),
    ];
    // While the work is parked, actions that name no owner are dropped. The second reset must not
    // park the empty queues over the work already put away.
    const back = stateAfter(...capture, resetAppData(), ...late, resetAppData(), signIn(1, 10));
    expect(workIn(back)).toEqual(workIn(captured));
  });

  it('of a version that knew no owners goes to who signs in first', () => {
    const state = stateAfter(queue.addPageToPagesQueue(page(5)), signIn(1, 10));
    expect(state.queues.pagesQueue).toEqual([page(5)]);
    // An action that changes nothing must give back the same state object, not an equal copy.
    expect(reducer(state, {type: 'ANYTHING'})).toBe(state);
  });
});
