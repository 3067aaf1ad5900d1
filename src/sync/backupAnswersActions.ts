import {createAction} from '@reduxjs/toolkit';
import type {FormCounterValue} from './formCountersValuesMapper';

/** Loads the statuses of the open session's questions anew. */
export const syncBackupFormQuestionStatuses = createAction('SYNC_BACKUP_FORM_QUESTION_STATUSES');
/** With `isAllData` the values replace the stored ones; otherwise they join them. */
export const syncBackupFormCountersValuesUpdateTempData = createAction<{
  tempData: FormCounterValue[];
  isAllData: boolean;
}>('SYNC_BACKUP_FORM_COUNTERS_VALUES_UPDATE_TEMP_DATA');

// Answers given on another device; `data` is the service's record.
export const signalRAnswersCreated = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWERS_CREATED',
);
export const signalRAnswersCleared = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWERS_CLEARED',
);
export const signalRAnswerStatusUpdated = createAction<{data: unknown}>(
  '[SELECTED_FORM][SIGNALR]ANSWER_STATUS_UPDATED',
);
