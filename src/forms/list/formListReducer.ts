/*
 * Keeps the open session's forms, their statuses and two flags for the screen, next to the backup
 * maps. Loaded data replaces the old list or statuses as a whole instead of being merged.
 * `resetForms` clears the list, the statuses and both flags, so that nothing of one session shows
 * in the next.
 */
import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {
  syncBackupFormStatusesSetData,
  syncBackupFormStatusesSuccess,
  syncBackupForms,
  syncBackupFormsFailed,
  syncBackupFormsSetData,
  syncBackupFormsSuccess,
} from '@/core/actions/backupActions';
import {combineActions} from '@/core/actions/combineActions';
import {
  attachFormToContentFailed,
  attachFormToContentRequest,
  detachFormFromContentFailed,
  detachFormFromContentRequest,
  resetForms,
} from '@/core/actions/formActions';
import {initSessionSuccess} from '@/core/actions/sessionActions';
import {arrayToObjectById} from '@/core/helpers/collections';
import type {ContentForm, FormStatus} from '@/core/records/form';
import {createBackupMapReducer} from '@/forms/backup/backupMapReducer';

/**
 * The changed form moves to the end: marking B in [A, B, C] gives [A, C, B]. Readers therefore
 * have to sort the list themselves. An unknown id returns the same array, so nothing is redrawn.
 */
const markDeleted = (forms: ContentForm[], contentFormId: number, isLocallyDeleted: boolean) => {
  const form = forms.find(one => one.contentFormId === contentFormId);
  return form ? [...forms.filter(one => one !== form), {...form, isLocallyDeleted}] : forms;
};

/** The open session's forms. One that the user takes off goes at once, and returns on a refusal. */
const list = createReducer([] as ContentForm[], builder => {
  builder
    .addCase(syncBackupFormsSuccess, (_, {payload}) => payload.data)
    .addCase(detachFormFromContentRequest, (forms, {payload}) =>
      markDeleted(forms, payload.contentFormId, true),
    )
    .addCase(detachFormFromContentFailed, (forms, {payload}) =>
      markDeleted(forms, payload.request.contentFormId, false),
    )
    .addCase(resetForms, () => []);
});

/**
 * Keyed by `contentFormId`; as object keys the numbers become strings.
 */
const statuses = createReducer({} as Record<string, FormStatus>, builder => {
  builder
    .addCase(syncBackupFormStatusesSuccess, (_, {payload}) =>
      arrayToObjectById(payload.data, ({contentFormId}) => contentFormId),
    )
    .addCase(resetForms, () => ({}));
});

/**
 * The user waits for the list, also for a form that is being attached. What the last run waited for
 * will not come any more.
 */
const isProcessing = createReducer(false, builder => {
  // A missing payload counts as a wait, and `{skipProcessing: true}` turns the flag off even if it
  // was on. A successful attach isn't among the actions that end the wait: the flag stays until
  // the forms have been loaded or have failed to. Redux Toolkit demands every `addCase` before the
  // first `addMatcher`.
  builder
    .addCase(attachFormToContentRequest, () => true)
    .addCase(syncBackupForms, (_, {payload}) => !payload?.skipProcessing)
    .addMatcher(
      combineActions(
        attachFormToContentFailed,
        syncBackupFormsSuccess,
        syncBackupFormsFailed,
        resetForms,
        initApp,
      ),
      () => false,
    );
});

/**
 * Tells a session without forms from one that isn't ready yet, which an empty `list` can't.
 */
const initialized = createReducer(false, builder => {
  builder.addCase(initSessionSuccess, () => true).addCase(resetForms, () => false);
});

export const formListReducer = combineReducers({
  list,
  statuses,
  isProcessing,
  initialized,
  backupForms: createBackupMapReducer(syncBackupFormsSetData),
  backupFormStatuses: createBackupMapReducer(syncBackupFormStatusesSetData),
});
