import {
  type Action,
  combineReducers,
  createReducer,
  type PayloadAction,
  type Reducer,
} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {deleteSessionFolder} from '@/core/actions/folderActions';
import {addFormAnswerSuccess} from '@/core/actions/formActions';
import {
  addFilesSuccess,
  getContentMediaFoldersSuccess,
  prepareNewMediaFile,
  setOpenCamera,
} from '@/core/actions/pageActions';
import * as queue from '@/core/actions/queueActions';
import {mapToObject} from '@/core/helpers/collections';
import type {AnswerQueueItem} from '@/core/records/answer';
import {folderListMapper, isInPrivateFolder} from '@/core/records/mediaFolder';
import type {Capture, FakePage} from '@/core/records/page';
import {pageMapper} from '@/core/records/pageMapper';
import {checkTabsEquality} from './checkTabsEquality';

type Creator<Payload> = {type: string; match: (action: Action) => action is PayloadAction<Payload>};

/**
 * A list that actions change. Without drafts: they would look at each of a thousand waiting items for
 * every one that is added.
 */
const createList = <Item>() => {
  const changes = new Map<string, (items: Item[], payload: never) => Item[]>();
  const reduce = (items: Item[] = [], action: Action) => {
    const {payload} = action as PayloadAction<never>;
    return changes.get(action.type)?.(items, payload) ?? items;
  };
  const list = Object.assign(reduce, {
    on: <Payload>(
      creator: Creator<Payload>,
      change: (items: Item[], payload: Payload) => Item[],
    ) => {
      changes.set(creator.type, change);
      return list;
    },
  });
  return list;
};

const withoutPage = (pages: FakePage[], id: number) => pages.filter(({pageId}) => pageId !== id);

type FoldersAnswer = ReturnType<typeof getContentMediaFoldersSuccess>['payload'];

/**
 * A page whose folder is deleted goes up into the main one: in its own nobody would find it any more,
 * and the service would refuse it at every try. Only what was private may not be shown to everybody
 * there.
 */
const leaveDeleted = (deletedId: number) => (page: FakePage) => {
  if (page.folderId !== deletedId) {
    return page;
  }
  return page.isFolderPrivate || page.isFolderGone
    ? {...page, isFolderGone: true}
    : {...page, folderId: null, folderName: undefined};
};

/** A folder that is missing from the list may be deleted, or closed to this user since. */
const followFolders = ({request: {contentId}, response}: FoldersAnswer) => {
  const folders = folderListMapper(response.data);
  const ids = new Set(folders.map(({id}) => id));
  return (page: FakePage): FakePage => {
    const {folderId} = page;
    if (page.contentId !== contentId || folderId === null) {
      return page;
    }
    const isFolderGone = !ids.has(folderId);
    const isFolderPrivate = isFolderGone
      ? page.isFolderPrivate
      : isInPrivateFolder(folders, folderId);
    // A new object would be saved and drawn again, and a thousand pages may wait.
    return isFolderGone === Boolean(page.isFolderGone) && isFolderPrivate === page.isFolderPrivate
      ? page
      : {...page, isFolderGone, isFolderPrivate};
  };
};

const ofFailed =
  (change: (page: FakePage) => FakePage) =>
  (entry: queue.FailedPage): queue.FailedPage => {
    const page = change(entry.page);
    return page === entry.page ? entry : {...entry, page};
  };

// A page stands in one place alone, whenever the app may end: here, in the session or among the
// failed ones.
const pagesQueue = createList<FakePage>()
  .on(queue.addPageToPagesQueue, (pages, payload) => [...pages, payload])
  .on(queue.addPagesToPagesQueue, (pages, payload) => [...pages, ...payload])
  .on(queue.changePageInPagesQueue, (pages, payload) =>
    pages.map(page => (page.pageId === payload.pageId ? {...page, ...payload} : page)),
  )
  .on(queue.removePageFromPagesQueue, (pages, payload) => withoutPage(pages, payload))
  .on(addFilesSuccess, (pages, payload) => withoutPage(pages, payload.fakePageData.pageId))
  .on(queue.addPageToFailedPagesList, (pages, payload) => withoutPage(pages, payload.page.pageId))
  .on(deleteSessionFolder, (pages, payload) => pages.map(leaveDeleted(payload)))
  .on(getContentMediaFoldersSuccess, (pages, payload) => pages.map(followFolders(payload)))
  // The service may still have something of a deleted page.
  .on(queue.cancelProcessingPagesQueue, pages => pages.filter(({isDeleted}) => isDeleted))
  .on(queue.removePagesQueue, () => []);

/** Also when its page gets another id meanwhile. */
export const isSameAnswer = ({answer: one}: AnswerQueueItem, {answer: other}: AnswerQueueItem) =>
  one.FormControlId === other.FormControlId && one.CreatedOn === other.CreatedOn;

type Question = {controlId: number; tabs: number[]; pageId: number | null};

const toQuestion = ({answer}: AnswerQueueItem): Question => ({
  controlId: answer.FormControlId,
  tabs: answer.FormTabsIds,
  pageId: answer.PageId,
});

/** An answer to the question on that page, under no other tabs than these. */
const isAnswerTo = ({controlId, tabs, pageId}: Question) => {
  return ({answer}: AnswerQueueItem) =>
    answer.FormControlId === controlId &&
    answer.PageId === pageId &&
    checkTabsEquality(answer.FormTabsIds, tabs);
};

/** Whether an answer stands for an older one. */
export const isNewerAnswer = (item: AnswerQueueItem, older: AnswerQueueItem) =>
  isAnswerTo(toQuestion(item))(older);

/** One that was sent stays until its fate is known: it may still arrive, and mustn't come last. */
const withoutOlderAnswers = (items: AnswerQueueItem[], newer: AnswerQueueItem) => {
  // Mostly no other answer to the question waits, and a plain loop is the fastest way to see that.
  for (const {answer} of items) {
    if (answer.FormControlId === newer.answer.FormControlId) {
      return items.filter(item => item.sentAt !== undefined || !isNewerAnswer(newer, item));
    }
  }
  return items;
};

/** The page's id as it was when the answer was given: a retry may have to upload the page first. */
const withItsPage = (item: AnswerQueueItem): AnswerQueueItem => {
  const PageId = item.answer.PageId || (item.answerInfo?.oldPageId ?? null);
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

/** The service refuses an answer on a page that it never gets. */
const withoutAnswersOn = (items: AnswerQueueItem[], pageId: number) =>
  items.filter(({answer}) => answer.PageId !== pageId);

const formAnswersQueue = createList<AnswerQueueItem>()
  // A later answer to a question takes the place of the one that waits.
  .on(queue.addActionToAnswersQueue, (items, payload) => [
    ...withoutOlderAnswers(items, payload),
    payload,
  ])
  .on(queue.addActionsToAnswersQueue, (items, payload) => [...items, ...payload.map(withItsPage)])
  .on(queue.noteSendingOfAnswer, (items, {item: sent, sentAt}) =>
    items.map(item => (isSameAnswer(item, sent) ? {...item, isUnsent: undefined, sentAt} : item)),
  )
  .on(queue.setNewAnswersQueue, (_, payload) => payload)
  .on(queue.removeActionFromAnswersQueue, (items, payload) => {
    const {createdOn, ...question} = payload;
    const isAnswer = isAnswerTo(question);
    return items.filter(
      item => !isAnswer(item) || (createdOn && item.answer.CreatedOn !== createdOn),
    );
  })
  .on(addFormAnswerSuccess, (items, {request}) =>
    items.filter(item => !isSameAnswer(item, request)),
  )
  // It stands in one place alone, whenever the app may end.
  .on(queue.addAnswerToFailedAnswersList, (items, payload) =>
    items.filter(item => !isSameAnswer(item, payload)),
  )
  .on(queue.removeAnswersFromDeletedPage, withoutAnswersOn)
  .on(queue.cancelProcessingAnswersQueue, items =>
    items.flatMap(item => (item.sentAt === undefined ? [] : {...item, isDiscarded: true})),
  )
  .on(queue.removeAnswersQueue, () => []);

const failedToUploadPagesList = createList<queue.FailedPage>()
  .on(queue.changePageInPagesQueue, (failed, payload) =>
    failed.map(entry =>
      entry.page.pageId === payload.pageId ? {...entry, page: {...entry.page, ...payload}} : entry,
    ),
  )
  .on(deleteSessionFolder, (failed, payload) => failed.map(ofFailed(leaveDeleted(payload))))
  .on(getContentMediaFoldersSuccess, (failed, payload) =>
    failed.map(ofFailed(followFolders(payload))),
  )
  .on(queue.addPageToFailedPagesList, (failed, payload) => [...failed, payload])
  // It may have failed while the user was asked whether to delete it.
  .on(queue.removePageFromPagesQueue, (failed, payload) =>
    failed.filter(({page}) => page.pageId !== payload),
  )
  .on(queue.cleanFailedPagesList, () => []);

/** A loss of the network can be told of one answer more than once. */
const addFailed = (failed: AnswerQueueItem[], items: AnswerQueueItem[]) => [
  ...failed.filter(item => !items.some(other => isSameAnswer(item, other))),
  ...items,
];

const failedToUploadAnswersList = createList<AnswerQueueItem>()
  // Tried again, the older answer would come last and stand for the newer one.
  .on(queue.addActionToAnswersQueue, withoutOlderAnswers)
  .on(queue.addAnswerToFailedAnswersList, (failed, payload) => addFailed(failed, [payload]))
  .on(queue.addAnswersToFailedAnswersList, (failed, payload) => addFailed(failed, payload))
  // An answer that had failed can still arrive before its user presses "Retry".
  .on(addFormAnswerSuccess, (failed, {request}) =>
    failed.filter(item => !isSameAnswer(item, request)),
  )
  .on(queue.removeAnswersFromDeletedPage, withoutAnswersOn)
  .on(queue.cleanFailedAnswersList, () => []);

/** The service's page, by the id that a page had while it waited. */
const relatedPageIds = createReducer({} as Record<string, number | null>, builder => {
  builder
    .addCase(queue.setRelatedPageIds, (_, {payload}) => mapToObject(payload))
    .addCase(addFilesSuccess, (ids, {payload: {fakePageData, newPageList}}) => {
      ids[fakePageData.pageId] = newPageList[0].Id;
    });
});

// Each step takes the place of the one before, so whenever the app may end, the next start finds what
// was taken in one place alone.
const capture = createReducer(null as Capture | null, builder => {
  builder
    .addCase(setOpenCamera, (_, {payload}) => payload)
    .addCase(prepareNewMediaFile, (_, {payload}) => payload)
    // The camera may be open again by then.
    .addCase(queue.addPageToPagesQueue, (taken, {payload}) =>
      payload.isNewFile && taken && 'path' in taken ? null : taken,
    );
});

const reduceLists = combineReducers({
  queues: combineReducers({
    pagesQueue,
    formAnswersQueue,
    failedToUploadPagesList,
    failedToUploadAnswersList,
  }),
  relatedPageIds,
  capture,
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
  const page = pageMapper(action.payload.newPageList[0]);
  const follow = (items: AnswerQueueItem[]) =>
    items.map(item => {
      const followed = withPageOfService(item, work.relatedPageIds);
      // The picture on this phone goes with the upload.
      return followed !== item && followed.answer.PageId === page.pageId
        ? {...followed, answerInfo: {...followed.answerInfo, page}}
        : followed;
    });
  const {formAnswersQueue: answers, failedToUploadAnswersList: failed} = work.queues;
  const queues = {
    ...work.queues,
    formAnswersQueue: follow(answers),
    failedToUploadAnswersList: follow(failed),
  };
  return {...work, queues};
};
