import {createSelector, weakMapMemoize} from '@reduxjs/toolkit';
import {formAnswersQueueSelector} from '@/core/selectors/queuesSelectors';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';
import {
  convertAnswerRequestToBackupAnswer,
  convertBackupAnswerToQuestionStatus,
} from './answerConverters';

// Each waiting answer stays one record, so that only the questions that change are drawn again. Called
// with the answer alone: they remember by everything that they are given.
const toBackupAnswer = weakMapMemoize(convertAnswerRequestToBackupAnswer);
const toQuestionStatus = weakMapMemoize(convertBackupAnswerToQuestionStatus);

/**
 * What the user has answered in the open session and the service doesn't have yet. The phone's copy
 * holds only what the service has: these lie over it wherever answers are read, and an answer that is
 * refused or discarded leaves what was there before.
 */
export const waitingAnswersSelector = createSelector(
  formAnswersQueueSelector,
  contentSelector,
  (items, content) =>
    items
      .filter(({answer}) => answer.ContentId === content?.contentId)
      .map(({answer}) => toBackupAnswer(answer)),
);

/** Until they have arrived, the service would judge or record older answers than the user sees. */
export const hasWaitingAnswersSelector = (state: RootState, formId: number) =>
  waitingAnswersSelector(state).some(({contentFormId}) => contentFormId === formId);

export const waitingQuestionStatusesSelector = createSelector(waitingAnswersSelector, answers =>
  answers.map(answer => toQuestionStatus(answer)),
);
