import {fork} from 'typed-redux-saga';
import {answersSaga} from './answersSaga';
import {pagesWithAnswersSaga} from './pagesWithAnswersSaga';
import {answersQueueSaga} from './queue/answersQueueSaga';

/** Answers from the user's hand to the service. */
export function* selectedQuestionSaga() {
  yield* fork(answersSaga);
  yield* fork(pagesWithAnswersSaga);
  yield* fork(answersQueueSaga);
}
