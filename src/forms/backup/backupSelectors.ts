import {createSelector} from '@reduxjs/toolkit';
import {objectToMap} from '@/core/helpers/collections';
import type {RootState} from '@/core/store/rootReducer';

// The phone's copies, by the session's id
export const backupFormsMapSelector = createSelector(
  (state: RootState) => state.forms.formList.backupForms,
  objectToMap,
);
export const backupFormStatusesMapSelector = createSelector(
  (state: RootState) => state.forms.formList.backupFormStatuses,
  objectToMap,
);
export const backupFormAnswersMapSelector = createSelector(
  (state: RootState) => state.forms.selectedForm.backupFormAnswers,
  objectToMap,
);
export const backupFormQuestionStatusesMapSelector = createSelector(
  (state: RootState) => state.forms.selectedForm.backupFormQuestionStatuses,
  objectToMap,
);
export const backupFormCountersValueMapSelector = createSelector(
  (state: RootState) => state.forms.selectedForm.backupFormCountersValues,
  objectToMap,
);

export const filteredQuestionsStatusesSelector = (state: RootState) =>
  state.forms.selectedForm.filteredQuestionsStatuses;
