/*
 * Runs lists of actions through the combined reducer and checks which pages remain, above all when
 * a list is answered after other things have happened. The helpers build server pages and pairs of
 * request and answer, and fold them into a state from the reducer's own initial one. The order of
 * the actions is the subject of most cases: whatever stands between a request and its answer
 * happened while the list was loading.
 */
import type {UnknownAction} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import * as actions from '@/core/actions/pageActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import type {FakePage, ServerPage} from '@/core/records/page';
import {sortedPageListSelector} from '@/core/selectors/pageSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {startDrawing} from './annotations/annotationActions';
import {currentContentPagesReducer} from './currentContentPagesReducer';
import {closePage} from './viewer/viewerActions';

const page = (Id: number, more: Partial<ServerPage> = {}): ServerPage => ({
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
 * Shared by the request and the answer that load makes, so that the two belong together.
 */
const request = {contentId: 101};
const load = (...pages: ServerPage[]) => [
  actions.getContentMediaRequest(request),
  actions.getContentMediaSuccess({request, response: {status: 200, data: pages}}),
];

/**
 * Starts afresh on each call, so no case sees the state of another.
 */
const after = (...steps: UnknownAction[]) =>
  steps.reduce(currentContentPagesReducer, currentContentPagesReducer(undefined, {type: ''}));
const idsOf = ({pages}: ReturnType<typeof after>) => pages.pageList.map(({pageId}) => pageId);

/**
 * Pages of one PDF differ in index and signature but share the address before the query.
 */
const plan = (Id: number, PdfPageIndex: number, signature: string) =>
  page(Id, {PdfPageIndex, PdfURL: `https://files.example/plan.pdf?sig=${signature}`});

it('takes the whole document with one of its pages, however each address was signed', () => {
  // Pages 2 and 3 are one document signed twice, so removing 3 takes 2 along. An id that is not
  // listed changes nothing.
  const list = load(page(1), plan(2, 1, 'a'), plan(3, 2, 'b'));
  expect(idsOf(after(...list, actions.removeContentPageFromState(3)))).toEqual([1]);
  expect(idsOf(after(...list, actions.removeContentPageFromState(1)))).toEqual([2, 3]);
  expect(idsOf(after(...list, actions.removeContentPageFromState(99)))).toEqual([1, 2, 3]);
});

it('lists a page once, whichever way it comes', () => {
  const again = page(1, {Name: 'New'});
  const list = load(page(1), page(2));
  for (const action of [
    actions.addContentPageToState(again),
    actions.addFilesSuccess({newPageList: [again], fakePageData: {pageId: 7} as FakePage}),
  ]) {
    const state = after(...list, action);
    // The newer record replaces the old one and moves to the end, hence 2 before 1.
    expect(idsOf(state)).toEqual([2, 1]);
    expect(state.pages.pageList[1].name).toBe('New');
  }
});

/** Each call has a request of its own, by which its answer is known. */
const ask = (...pages: ServerPage[]) => {
  const own = {...request};
  return {
    asked: actions.getContentMediaRequest(own),
    answer: actions.getContentMediaSuccess({request: own, response: {status: 200, data: pages}}),
  };
};
/**
 * Sorted, because these cases are about content and not order. A null folder joins as nothing,
 * which leaves the space at the end of '1 Page 1 '.
 */
const show = ({pages}: ReturnType<typeof after>) =>
  pages.pageList.map(({pageId, name, folderId}) => [pageId, name, folderId].join(' ')).sort();
const inFolder = page(2, {FolderId: 8});
const before = ['1 Page 1 ', '2 Page 2 8'];

// Each row holds a title, the actions told while a list is loading, and the lines expected after
// it has arrived.
it.each([
  ['drops no new page', [actions.addContentPageToState(page(3))], [...before, '3 Page 3 ']],
  ['brings back no deleted page', [actions.removeContentPageFromState(1)], ['2 Page 2 8']],
  ['brings back no page of a deleted folder', [deleteSessionFolder(8)], ['1 Page 1 ']],
  [
    'brings back no old folder and no old name',
    [
      actions.updatePageFolderId({pageIds: [2], folderId: null}),
      actions.renamePage({pageId: 1, pageName: 'Ridge'}),
    ],
    ['1 Ridge ', '2 Page 2 '],
  ],
  [
    'keeps a page whose deletion was refused',
    [
      actions.removeContentPageFromState(1),
      actions.returnContentPages(after(...load(page(1))).pages.pageList),
    ],
    before,
  ],
])('a late list %s', (_, told, expected) => {
  // Here the actions meet an empty list, so what they told has to be remembered until the answer
  // comes.
  const first = ask(page(1), inFolder);
  // The first list of all knows of nothing yet.
  expect(show(after(first.asked, ...told, first.answer))).toEqual(expected);
  // Now the pages are already listed and the same answer comes as a refresh, still with the old
  // names and folders.
  const second = ask(page(1), inFolder);
  const known = after(first.asked, first.answer, second.asked, ...told, second.answer);
  expect(show(known)).toEqual(expected);
});

it('a late list counts for what was told before it was asked for, whichever of two is answered last', () => {
  const old = ask(page(1));
  const whole = ask(page(1), page(2));
  // The removal lies between the two requests. It counts against the older list only; the one
  // asked for later contains page 2 again and is believed.
  const steps = [old.asked, actions.removeContentPageFromState(2), whole.asked];
  expect(idsOf(after(...steps, old.answer, whole.answer))).toEqual([1, 2]);
  // The older request stays unanswered here, which must not hold back the newer list.
  expect(idsOf(after(...steps, whole.answer))).toEqual([1, 2]);
});

it('takes no pages of a session that is no longer open', () => {
  const late = load(page(1))[1];
  const other = actions.getContentMediaRequest({contentId: 102});
  // The late answer belongs to session 101 while 102 is waiting for its own. In the next line no
  // request is waiting at all.
  expect(idsOf(after(...load(page(1)), actions.resetContentPages(), other, late))).toEqual([]);
  expect(idsOf(after(...load(page(1)), actions.resetContentPages(), late))).toEqual([]);

  const response = {status: 200, data: [page(1)]};
  const trash = [
    actions.getDeletedMediaPagesRequest(request),
    actions.getDeletedMediaPagesSuccess({request, response}),
  ];
  const deletedAfter = (...steps: UnknownAction[]) =>
    after(...steps).mediaTrashBin.deletedMediaPages.length;
  expect(deletedAfter(...trash)).toBe(1);
  // The reset falls between the request and the answer, so the deleted pages of the session that
  // was left are dropped too.
  expect(deletedAfter(trash[0], resetCurrentContent(), trash[1])).toBe(0);
});

it('starts without what the last run waited for', () => {
  // Leaves a refresh running, an uploader at work, a page open and a drawing begun, none of them
  // finished.
  const died = [
    actions.getContentMediaRequest(request),
    actions.setFileUploaderId('7'),
    actions.openPage({pageId: 1}),
    startDrawing(),
  ];
  expect(after(...died, initApp()).pages).toMatchObject({
    isPagesRefreshing: false,
    fileUploaderId: '',
  });
  // Compared with a fresh state, so that a field added later is covered as well.
  const untouched = after().selectedPage;
  expect(after(...died, initApp()).selectedPage).toEqual(untouched);
  expect(after(...died, closePage()).selectedPage).toEqual(untouched);
});

it('also lists what waits for its upload in this session, in every load', () => {
  const waiting = (pageId: number, contentId?: number) =>
    ({pageId, contentId, order: 9, isFakePage: true}) as FakePage;
  // Holds just the parts that this test fills in, which is why it needs the cast.
  const state = {
    currentContentPages: after(...load(page(2), page(1))),
    session: {
      content: {contentId: 101},
      queues: {pagesQueue: [waiting(7, 101), waiting(8, 102), waiting(9)]},
    },
  } as unknown as RootState;
  // Page 8 waits for session 102 and is left out, while 9 names no session and is listed. Both 7
  // and 9 have the order 9 and follow the loaded pages.
  expect(sortedPageListSelector(state).map(({pageId}) => pageId)).toEqual([1, 2, 7, 9]);
});

it('takes nothing along into the next session that was told of the last one while its list loaded', () => {
  const own = {...request};
  // Page 1 is told of during the load and cleared by the reset. The failure that comes last must
  // not put it back.
  const state = after(
    actions.getContentMediaRequest(own),
    actions.addContentPageToState(page(1)),
    actions.resetContentPages(),
    actions.getContentMediaFailed({request: own, error: new Error('The user has left')}),
  );
  expect(idsOf(state)).toEqual([]);
});
