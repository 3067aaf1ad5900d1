import {put} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {addAnswersToFailedAnswersList, addPageToFailedPagesList} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import type {FakePage} from '@/core/records/page';
import {ADD_ANSWER_ERROR_MESSAGE, CONNECTION_LOST_MESSAGE} from './syncMessages';

// What leaves a queue without being sent stands among the failed items: there the user sees why, and
// sends it again.

export function* failPages(pages: readonly FakePage[]) {
  if (pages.length > 0) {
    const failed = pages.map(page => ({page, errorMessage: CONNECTION_LOST_MESSAGE}));
    yield* put(addPageToFailedPagesList(...failed));
  }
}

export function* failAnswers(items: readonly AnswerQueueItem[], errorMessage?: string) {
  if (items.length > 0) {
    const failed = items.map(item => ({...item, answerInfo: {...item.answerInfo, errorMessage}}));
    yield* put(addAnswersToFailedAnswersList(failed));
    yield* put(addNotification({text: ADD_ANSWER_ERROR_MESSAGE}));
  }
}
