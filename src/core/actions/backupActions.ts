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
  /** Joins records to the copy, or replaces it with `isAllData`. */
  updateTempData: createAction<{tempData: Item[]; isAllData?: boolean}>(`${type}_UPDATE_TEMP_DATA`),
});

export type BackupActions<Item> = ReturnType<typeof createBackupActions<Item>>;

/** `skipProcessing`: the user didn't ask for it and sees nothing. */
export const {
  sync: syncBackupForms,
  success: syncBackupFormsSuccess,
  failed: syncBackupFormsFailed,
  setData: syncBackupFormsSetData,
  updateTempData: syncBackupFormsUpdateTempData,
} = createBackupActions<ContentForm, {skipProcessing?: boolean} | undefined>('SYNC_BACKUP_FORMS');

export const {
  sync: syncBackupFormStatuses,
  success: syncBackupFormStatusesSuccess,
  failed: syncBackupFormStatusesFailed,
  setData: syncBackupFormStatusesSetData,
  updateTempData: syncBackupFormStatusesUpdateTempData,
} = createBackupActions<FormStatus>('SYNC_BACKUP_FORM_STATUSES');

export const {
  sync: syncBackupFormAnswers,
  success: syncBackupFormAnswersSuccess,
  failed: syncBackupFormAnswersFailed,
  setData: syncBackupFormAnswersSetData,
  updateTempData: syncBackupFormAnswersUpdateTempData,
} = createBackupActions<BackupAnswer>('SYNC_BACKUP_FORM_ANSWERS');

export const {
  sync: syncBackupFormQuestionStatuses,
  success: syncBackupFormQuestionStatusesSuccess,
  failed: syncBackupFormQuestionStatusesFailed,
  setData: syncBackupFormQuestionStatusesSetData,
  updateTempData: syncBackupFormQuestionStatusesUpdateTempData,
} = createBackupActions<QuestionStatus>('SYNC_BACKUP_FORM_QUESTION_STATUSES');

export const {
  sync: syncBackupFormCountersValues,
  success: syncBackupFormCountersValuesSuccess,
  failed: syncBackupFormCountersValuesFailed,
  setData: syncBackupFormCountersValuesSetData,
  updateTempData: syncBackupFormCountersValuesUpdateTempData,
} = createBackupActions<FormCounterValue>('SYNC_BACKUP_FORM_COUNTERS_VALUES');
