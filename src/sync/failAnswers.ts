import {put} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {addAnswersToFailedAnswersList} from '@/core/actions/queueActions';
import type {AnswerQueueItem} from '@/core/records/answer';
import {ADD_ANSWER_ERROR_MESSAGE} from './syncMessages';

/** Takes answers out of the queue: among the failed items the user sees why, and sends them again. */
export function* failAnswers(items: readonly AnswerQueueItem[], errorMessage?: string) {
  if (items.length > 0) {
    const failed = items.map(item => ({...item, answerInfo: {...item.answerInfo, errorMessage}}));
    yield* put(addAnswersToFailedAnswersList(failed));
    yield* put(addNotification({text: ADD_ANSWER_ERROR_MESSAGE}));
  }
}
