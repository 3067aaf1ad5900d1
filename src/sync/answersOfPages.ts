import {put, select} from 'typed-redux-saga';
import {addFormAnswerFailed} from '@/core/actions/formActions';
import {setNewAnswersQueue} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import {
  formAnswersQueueSelector,
  pagesQueueSelector,
  relatedPageIdsSelector,
} from '@/core/selectors/queuesSelectors';

const PAGE_NOT_LOADED_MESSAGE = 'The page under which the answer was given was not loaded.';

const PAGE_NOT_LOADED = {
  isNetworkError: false,
  data: {Error: {Message: PAGE_NOT_LOADED_MESSAGE}},
};

/** The answer to the same question, on the page that the service has made of the waiting one. */
const onNewPage = (item: AnswerQueueItem, pageId: number): AnswerQueueItem => ({
  ...item,
  answer: {...item.answer, PageId: pageId},
  answerInfo: {...item.answerInfo, oldPageId: item.answer.PageId},
});

/**
 * An answer goes after the page on which it was given. Gives the queued answers that can go now, with
 * the ids that the service gave their pages. Those whose page still waits stay in the queue; those
 * whose page couldn't be uploaded count as refused.
 */
export function* takeAnswersToSend() {
  const relatedPageIds = yield* select(relatedPageIdsSelector);
  const waitingPages = new Set((yield* select(pagesQueueSelector)).map(({pageId}) => pageId));

  const ready: AnswerQueueItem[] = [];
  const waiting: AnswerQueueItem[] = [];
  const withoutPage: AnswerQueueItem[] = [];
  for (const item of yield* select(formAnswersQueueSelector)) {
    const pageId = item.answer.PageId;
    const newId = pageId === null ? null : relatedPageIds.get(pageId);
    if (pageId !== null && waitingPages.has(pageId)) {
      waiting.push(item);
    } else if (newId === null) {
      withoutPage.push(item);
    } else {
      ready.push(newId === undefined ? item : onNewPage(item, newId));
    }
  }
  yield* put(setNewAnswersQueue([...ready, ...waiting, ...withoutPage]));
  for (const request of withoutPage) {
    yield* put(addFormAnswerFailed({request, response: PAGE_NOT_LOADED, error: null}));
  }
  return ready;
}
