import type {BackupAnswer} from '@/core/records/answer';
import {formAnswersQueueSelector} from '@/core/selectors/queuesSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {
  convertAnswerRequestToBackupAnswer,
  convertBackupAnswerToQuestionStatus,
} from './answerConverters';

/** The user's answers of one session that wait for the service, as they show meanwhile. */
export const waitingAnswersSelector = (state: RootState, contentId: number): BackupAnswer[] =>
  formAnswersQueueSelector(state)
    .filter(({answer}) => answer.ContentId === contentId)
    .map(({answer, previousAnswer}) =>
      convertAnswerRequestToBackupAnswer(answer, previousAnswer, {
        pageId: answer.PageId,
        createdOn: answer.CreatedOn,
      }),
    );

export const waitingQuestionStatusesSelector = (state: RootState, contentId: number) =>
  waitingAnswersSelector(state, contentId).map(convertBackupAnswerToQuestionStatus);
