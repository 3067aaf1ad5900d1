import * as actions from '@/core/actions/backupActions';
import {apiFetch} from '@/core/api/apiFetch';
import type {BackupAnswer, FormCounterValue, QuestionStatus} from '@/core/records/answer';
import type {ContentForm, FormStatus} from '@/core/records/form';
import {
  formCountersValuesMapper,
  type ServerCounterValue,
} from '@/forms/backup/formCountersValuesMapper';
import {
  formListMapper,
  formStatusListMapper,
  type ServerForm,
  type ServerFormStatus,
} from '@/forms/formMappers';
import {formsRequests} from '@/forms/formsRequests';
import {type BackupKind, syncBackupData} from '@/sync/backup/syncBackupData';
import {
  formAnswerListMapper,
  questionStatusMapper,
  type ServerFormAnswer,
  type ServerQuestionStatus,
} from './answerConverters';
import * as copies from './backupSelectors';

// What the phone keeps of the open session's forms, so that they can be answered without a network.

const forms: BackupKind<ContentForm, ServerForm[]> = {
  actions: actions.backupFormsActions,
  request: (of, signal) => apiFetch({data: formsRequests.syncBackupFormsApiRequest(of), signal}),
  dataMapper: formListMapper,
  getId: ({contentFormId}) => contentFormId,
  backupSelector: copies.backupFormsMapSelector,
  // New limits of a counter come with the whole form as it was, be it detached by now.
  isLoadFinal: true,
};

const formStatuses: BackupKind<FormStatus, ServerFormStatus[]> = {
  actions: actions.backupFormStatusesActions,
  request: (of, signal) =>
    apiFetch({data: formsRequests.syncBackupFormStatusesApiRequest(of), signal}),
  dataMapper: formStatusListMapper,
  getId: ({contentFormId}) => contentFormId,
  backupSelector: copies.backupFormStatusesMapSelector,
};

const answers: BackupKind<BackupAnswer, ServerFormAnswer[]> = {
  actions: actions.backupFormAnswersActions,
  request: (of, signal) =>
    apiFetch({data: formsRequests.syncBackupFormAnswersApiRequest(of), signal}),
  dataMapper: formAnswerListMapper,
  getId: ({answerId}) => answerId,
  getIsDeleted: ({isDeleted}) => isDeleted,
  backupSelector: copies.backupFormAnswersMapSelector,
};

const questionStatuses: BackupKind<QuestionStatus, ServerQuestionStatus[]> = {
  actions: actions.backupFormQuestionStatusesActions,
  request: (of, signal) =>
    apiFetch({data: formsRequests.syncBackupFormQuestionStatusesApiRequest(of), signal}),
  dataMapper: questionStatusMapper,
  getId: ({questionId}) => questionId,
  backupSelector: copies.backupFormQuestionStatusesMapSelector,
};

const countersValues: BackupKind<FormCounterValue, ServerCounterValue[]> = {
  actions: actions.backupFormCountersValuesActions,
  request: (of, signal) =>
    apiFetch({data: formsRequests.syncBackupFormCountersValuesApiRequest(of), signal}),
  dataMapper: formCountersValuesMapper,
  getId: ({counterValueId}) => counterValueId,
  backupSelector: copies.backupFormCountersValueMapSelector,
};

export const syncBackupFormsSaga = syncBackupData(forms);
export const syncBackupFormStatusesSaga = syncBackupData(formStatuses);
export const syncBackupFormAnswersSaga = syncBackupData(answers);
export const syncBackupFormQuestionStatusesSaga = syncBackupData(questionStatuses);
export const syncBackupFormCountersValuesSaga = syncBackupData(countersValues);
