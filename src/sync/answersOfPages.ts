import {put, select} from 'typed-redux-saga';
import {addFormAnswerFailed} from '@/core/actions/formActions';
import {removeAnswersFromDeletedPage} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import {
  failedToUploadPagesListSelector,
  formAnswersQueueSelector,
  pagesQueueSelector,
  relatedPageIdsSelector,
} from '@/core/selectors/queuesSelectors';
import {oneOfMany} from '@/core/store/workflows';

const PAGE_NOT_LOADED_MESSAGE = 'The page under which the answer was given was not loaded.';

const PAGE_NOT_LOADED = {
  isNetworkError: false,
  data: {Error: {Message: PAGE_NOT_LOADED_MESSAGE}},
};

/**
 * An answer goes after the page on which it was given. Gives the queued answers that can go now.
 * Those whose page still waits stay in the queue; those whose page couldn't be uploaded count as
 * refused, and go up with it when the user tries again.
 */
export function* takeAnswersToSend() {
  const relatedPageIds = yield* select(relatedPageIdsSelector);
  const waiting = new Set((yield* select(pagesQueueSelector)).map(({pageId}) => pageId));
  const failed = new Set(
    (yield* select(failedToUploadPagesListSelector)).map(({page}) => page.pageId),
  );
  const ready: AnswerQueueItem[] = [];
  for (const item of yield* select(formAnswersQueueSelector)) {
    const {PageId} = item.answer;
    if (PageId === null || failed.has(PageId)) {
      const failure = {request: item, response: PAGE_NOT_LOADED, error: null};
      yield* put(oneOfMany(addFormAnswerFailed(failure)));
    } else if (!waiting.has(PageId)) {
      if (relatedPageIds.get(PageId) === null) {
        yield* put(removeAnswersFromDeletedPage(PageId));
      } else {
        ready.push(item);
      }
    }
  }
  return ready;
}
