import {mayStillAct} from '@/core/api/fetchRetry';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';
import {
  failedToUploadPagesListSelector,
  formAnswersQueueSelector,
  pagesQueueSelector,
} from '@/core/selectors/queuesSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {formsRequests} from '@/forms/formsRequests';
import {isNewerAnswer, isSameAnswer} from '@/sync/queuesReducer';

type Turn =
  | 'now'
  /** Its page still waits, or an older answer to its question whose fate nobody knows. */
  | 'later'
  /** The service has refused its page, which goes up only when the user tries again. */
  | 'withItsPage'
  /** Its page is gone, or its user has discarded it. */
  | 'never';

/**
 * Whether an answer may go: after the page on which it was given, or the service wouldn't know what it
 * is about, and not before the fate of an older one to its question is known, which would else come last
 * and stand.
 */
export const answerTurnsSelector = (state: RootState): {item: AnswerQueueItem; turn: Turn}[] => {
  const waitingPages = new Map<number | null, FakePage>(
    pagesQueueSelector(state).map(page => [page.pageId, page]),
  );
  const failedPages = new Set<number | null>(
    failedToUploadPagesListSelector(state).map(({page}) => page.pageId),
  );
  /** The service may still get an older answer to them. */
  const openQuestions = new Set<number>();

  const getTurn = (item: AnswerQueueItem): Turn => {
    const {PageId, FormControlId} = item.answer;
    // An earlier client stored some without it.
    const page = item.answerInfo?.page;
    if (item.isDiscarded) {
      openQuestions.add(FormControlId);
      return mayStillAct(formsRequests.addFormAnswerRequest(item), item.sentAt) ? 'later' : 'never';
    }
    if (failedPages.has(PageId)) {
      return 'withItsPage';
    }
    const waitingPage = waitingPages.get(PageId);
    if (waitingPage) {
      // One that the service may have made already will soon be known. A film can take hours.
      if (waitingPage.sentAt !== undefined) {
        openQuestions.add(FormControlId);
      }
      return 'later';
    }
    // One that has gone up gives the answer its new id.
    if (page?.isFakePage && page.pageId === PageId) {
      return 'never';
    }
    const turn = openQuestions.has(FormControlId) ? 'later' : 'now';
    if (!item.isUnsent) {
      openQuestions.add(FormControlId);
    }
    return turn;
  };
  return state.session.queues.formAnswersQueue.map(item => ({item, turn: getTurn(item)}));
};

export const answersInTurnSelector = (state: RootState) =>
  answerTurnsSelector(state).flatMap(({item, turn}) => (turn === 'now' ? item : []));

/** The user has thought better of it: it needn't arrive any more, but must not come last. */
export const isReplacedSelector = (state: RootState, item: AnswerQueueItem) => {
  const items = formAnswersQueueSelector(state);
  const place = items.findIndex(one => isSameAnswer(one, item));
  return items.slice(place + 1).some(newer => isNewerAnswer(newer, item));
};
