import {createAction} from '@reduxjs/toolkit';
import type {
  BackupAnswer,
  BackupDataState,
  FormCounterValue,
  QuestionStatus,
} from '@/core/records/answer';
import type {ContentForm, FormStatus} from '@/core/records/form';

/**
 * The actions of one kind of the open session's form data, of which the phone keeps a copy. Putting
 * `sync` loads it; `success` brings the list that holds from then on, also without a network.
 */
const createBackupActions = <Item, Payload = void>(type: string) => ({
  sync: createAction<Payload>(type),
  success: createAction<{data: Item[]}>(`${type}_SUCCESS`),
  failed: createAction(`${type}_FAILED`),
  setData: createAction<{contentId: number; dataState: BackupDataState<Item>}>(`${type}_SET_DATA`),
  /** Joins records to the copy, or replaces it with `isAllData`. Without an id: the open session's. */
  updateTempData: createAction<{tempData: Item[]; isAllData?: boolean; contentId?: number}>(
    `${type}_UPDATE_TEMP_DATA`,
  ),
});

export type BackupActions<Item> = Omit<ReturnType<typeof createBackupActions<Item>>, 'sync'> & {
  sync: {type: string};
};

/** `skipProcessing`: the user didn't ask for it and sees nothing. */
export const backupFormsActions = createBackupActions<
  ContentForm,
  {skipProcessing?: boolean} | undefined
>('SYNC_BACKUP_FORMS');
export const {
  sync: syncBackupForms,
  success: syncBackupFormsSuccess,
  failed: syncBackupFormsFailed,
  setData: syncBackupFormsSetData,
  updateTempData: syncBackupFormsUpdateTempData,
} = backupFormsActions;

export const backupFormStatusesActions = createBackupActions<FormStatus>(
  'SYNC_BACKUP_FORM_STATUSES',
);
export const {
  sync: syncBackupFormStatuses,
  success: syncBackupFormStatusesSuccess,
  failed: syncBackupFormStatusesFailed,
  setData: syncBackupFormStatusesSetData,
  updateTempData: syncBackupFormStatusesUpdateTempData,
} = backupFormStatusesActions;

export const backupFormAnswersActions = createBackupActions<BackupAnswer>(
  'SYNC_BACKUP_FORM_ANSWERS',
);
export const {
  sync: syncBackupFormAnswers,
  success: syncBackupFormAnswersSuccess,
  failed: syncBackupFormAnswersFailed,
  setData: syncBackupFormAnswersSetData,
  updateTempData: syncBackupFormAnswersUpdateTempData,
} = backupFormAnswersActions;

export const backupFormQuestionStatusesActions = createBackupActions<QuestionStatus>(
  'SYNC_BACKUP_FORM_QUESTION_STATUSES',
);
export const {
  sync: syncBackupFormQuestionStatuses,
  success: syncBackupFormQuestionStatusesSuccess,
  failed: syncBackupFormQuestionStatusesFailed,
  setData: syncBackupFormQuestionStatusesSetData,
  updateTempData: syncBackupFormQuestionStatusesUpdateTempData,
} = backupFormQuestionStatusesActions;

export const backupFormCountersValuesActions = createBackupActions<FormCounterValue>(
  'SYNC_BACKUP_FORM_COUNTERS_VALUES',
);
export const {
  sync: syncBackupFormCountersValues,
  success: syncBackupFormCountersValuesSuccess,
  failed: syncBackupFormCountersValuesFailed,
  setData: syncBackupFormCountersValuesSetData,
  updateTempData: syncBackupFormCountersValuesUpdateTempData,
} = backupFormCountersValuesActions;
