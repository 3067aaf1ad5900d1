import {combineReducers, createReducer, original, type Reducer} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {addFilesSuccess} from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {mapToObject} from '@/core/helpers/collections';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';
import {checkTabsEquality} from './checkTabsEquality';

/** A draft would wrap each of a thousand waiting items for every item that is added. */
const plain = <Items>(items: Items) => (original(items as object) as Items | undefined) ?? items;

const withoutPage = (pages: FakePage[], id: number) =>
  plain(pages).filter(({pageId}) => pageId !== id);

// A page stands in one place alone, whenever the app may end: here, in the session or among the
// failed ones.
const pagesQueue = createReducer([] as FakePage[], builder => {
  builder
    .addCase(queue.addPageToPagesQueue, (pages, {payload}) => [...plain(pages), payload])
    .addCase(queue.addPagesToPagesQueue, (pages, {payload}) => [...plain(pages), ...payload])
    .addCase(queue.changePageInPagesQueue, (pages, {payload}) =>
      plain(pages).map(page => (page.pageId === payload.pageId ? {...page, ...payload} : page)),
    )
    .addCase(queue.removePageFromPagesQueue, (pages, {payload}) => withoutPage(pages, payload))
    .addCase(addFilesSuccess, (pages, {payload}) => withoutPage(pages, payload.fakePageData.pageId))
    .addCase(queue.addPageToFailedPagesList, (pages, {payload}) =>
      withoutPage(pages, payload.page.pageId),
    )
    .addCase(queue.cancelProcessingPagesQueue, () => [])
    .addCase(queue.removePagesQueue, () => []);
});

type Question = {controlId: number; tabs: number[]; pageId: number | null};

/** An answer to the question on that page, under no other tabs than these. */
const isAnswerTo = ({controlId, tabs, pageId}: Question) => {
  return ({answer}: AnswerQueueItem) =>
    answer.FormControlId === controlId &&
    checkTabsEquality(answer.FormTabsIds, tabs) &&
    answer.PageId === pageId;
};

const without = (items: AnswerQueueItem[], question: Question) => {
  const isAnswer = isAnswerTo(question);
  return items.filter(item => !isAnswer(item));
};

/** The page's id as it was when the answer was given: a retry may have to upload the page first. */
const withItsPage = (item: AnswerQueueItem): AnswerQueueItem => {
  const PageId = item.answer.PageId || (item.answerInfo.oldPageId ?? null);
  return {...item, answer: {...item.answer, PageId}};
};

/** An answer on a page that waited belongs to the page that the service has made of it. */
export const withPageOfService = (
  item: AnswerQueueItem,
  relatedPageIds: Record<string, number | null>,
): AnswerQueueItem => {
  const {PageId: oldPageId} = item.answer;
  const PageId = relatedPageIds[String(oldPageId)];
  return PageId
    ? {...item, answer: {...item.answer, PageId}, answerInfo: {...item.answerInfo, oldPageId}}
    : item;
};

const formAnswersQueue = createReducer([] as AnswerQueueItem[], builder => {
  builder
    // A later answer to a question takes the place of the one that waits.
    .addCase(queue.addActionToAnswersQueue, (items, {payload}) => {
      const {FormControlId: controlId, FormTabsIds: tabs, PageId: pageId} = payload.answer;
      return [...without(plain(items), {controlId, tabs, pageId}), payload];
    })
    .addCase(queue.addActionsToAnswersQueue, (items, {payload}) => [
      ...plain(items),
      ...payload.map(withItsPage),
    ])
    .addCase(queue.setNewAnswersQueue, (_, {payload}) => payload)
    .addCase(queue.removeActionFromAnswersQueue, (items, {payload}) => {
      const {createdOn, ...question} = payload;
      const isAnswer = isAnswerTo(question);
      return plain(items).filter(
        item => !isAnswer(item) || (createdOn && item.answer.CreatedOn !== createdOn),
      );
    })
    .addCase(queue.cancelProcessingAnswersQueue, () => [])
    .addCase(queue.removeAnswersQueue, () => []);
});

const failedToUploadPagesList = createReducer([] as queue.FailedPage[], builder => {
  builder
    .addCase(queue.changePageInPagesQueue, (failed, {payload}) =>
      plain(failed).map(entry =>
        entry.page.pageId === payload.pageId
          ? {...entry, page: {...entry.page, ...payload}}
          : entry,
      ),
    )
    .addCase(queue.addPageToFailedPagesList, (failed, {payload}) => [...plain(failed), payload])
    .addCase(queue.cleanFailedPagesList, () => []);
});

const isSameAnswer = ({answer: one}: AnswerQueueItem, {answer: other}: AnswerQueueItem) =>
  one.FormControlId === other.FormControlId && one.CreatedOn === other.CreatedOn;

const withoutAnswersOn = (pageId: number, items: AnswerQueueItem[]) =>
  plain(items).filter(({answer}) => answer.PageId !== pageId);

/** A loss of the network can be told of one answer more than once. */
const addFailed = (failed: AnswerQueueItem[], items: AnswerQueueItem[]) => [
  ...plain(failed).filter(item => !items.some(other => isSameAnswer(item, other))),
  ...items,
];

const failedToUploadAnswersList = createReducer([] as AnswerQueueItem[], builder => {
  builder
    .addCase(queue.addAnswerToFailedAnswersList, (failed, {payload}) =>
      addFailed(failed, [payload]),
    )
    .addCase(queue.addAnswersToFailedAnswersList, (failed, {payload}) => addFailed(failed, payload))
    // Nobody could answer on a page that will never be there.
    .addCase(queue.removeAnswersFromDeletedPage, (failed, {payload}) =>
      withoutAnswersOn(payload, failed),
    )
    .addCase(queue.cleanFailedAnswersList, () => []);
});

/** By the id that a page had while it waited. Null: the service has no page for it yet. */
const relatedPageIds = createReducer({} as Record<string, number | null>, builder => {
  builder
    .addCase(queue.setRelatedPageIds, (_, {payload}) => mapToObject(payload))
    .addCase(addFilesSuccess, (ids, {payload: {fakePageData, newPageList}}) => {
      if (!fakePageData.isSnapshot) {
        ids[fakePageData.pageId] = newPageList[0].Id;
      }
    })
    .addCase(queue.cancelProcessingAnswersQueue, () => ({}));
});

const reduceLists = combineReducers({
  queues: combineReducers({
    pagesQueue,
    formAnswersQueue,
    failedToUploadPagesList,
    failedToUploadAnswersList,
  }),
  relatedPageIds,
});

export type WaitingWork = ReturnType<typeof reduceLists>;

/** All that was captured and hasn't reached the service. */
export const waitingWorkReducer: Reducer<WaitingWork> = (state, action) => {
  if (state && queue.addActionToAnswersQueue.match(action)) {
    // The page may have gone up while the user was answering.
    const payload = withPageOfService(action.payload, state.relatedPageIds);
    return reduceLists(state, {...action, payload});
  }
  const work = reduceLists(state, action);
  if (initApp.match(action) && Object.values(work.queues).every(items => items.length === 0)) {
    // No screen and no answer names a page of the last run by the id that it had while it waited.
    return {...work, relatedPageIds: {}};
  }
  if (!addFilesSuccess.match(action)) {
    return work;
  }
  const follow = (items: AnswerQueueItem[]) =>
    items.map(item => withPageOfService(item, work.relatedPageIds));
  const {formAnswersQueue: answers, failedToUploadAnswersList: failed} = work.queues;
  const queues = {
    ...work.queues,
    formAnswersQueue: follow(answers),
    failedToUploadAnswersList: follow(failed),
  };
  return {...work, queues};
};
