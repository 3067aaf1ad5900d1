import {put, select} from 'typed-redux-saga';
import {addFormAnswerFailed} from '@/core/actions/formActions';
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

/**
 * An answer goes after the page on which it was given. Gives the queued answers that can go now.
 * Those whose page still waits stay in the queue; those whose page couldn't be uploaded count as
 * refused.
 */
export function* takeAnswersToSend() {
  const relatedPageIds = yield* select(relatedPageIdsSelector);
  const waitingPages = new Set((yield* select(pagesQueueSelector)).map(({pageId}) => pageId));

  const ready: AnswerQueueItem[] = [];
  const withoutPage: AnswerQueueItem[] = [];
  for (const item of yield* select(formAnswersQueueSelector)) {
    const {PageId} = item.answer;
    if (PageId === null || relatedPageIds.get(PageId) === null) {
      const isWaiting = PageId !== null && waitingPages.has(PageId);
      withoutPage.push(...(isWaiting ? [] : [item]));
    } else {
      ready.push(item);
    }
  }
  for (const request of withoutPage) {
    yield* put(addFormAnswerFailed({request, response: PAGE_NOT_LOADED, error: null}));
  }
  return ready;
}
