import {all, call, select} from 'typed-redux-saga';
import * as backup from '@/core/actions/backupActions';
import {formsWordSelector} from '@/core/selectors/formWordSelector';
import type {Workflow} from '@/core/store/workflows';
import {
  updateBackupFormAnswers,
  updateFormCountersValues,
  updateFormQuestionStatuses,
  updateStep,
} from '@/sync/backup/updateSteps';

const updateForms = updateStep(
  () => backup.syncBackupForms({skipProcessing: true}),
  backup.syncBackupFormsSuccess,
  backup.syncBackupFormsFailed,
  'list',
);

const updateFormStatuses = updateStep(
  backup.syncBackupFormStatuses,
  backup.syncBackupFormStatusesSuccess,
  backup.syncBackupFormStatusesFailed,
  'statuses',
);

/** Side by side. One that fails ends them all, and the failure is told in the tenant's words. */
const updateTogether = (what: string, ...steps: Workflow[]) =>
  function* update(): Generator<unknown, void> {
    try {
      yield* all(steps.map(step => call(step)));
    } catch {
      throw new Error(`Cannot update ${yield* select(formsWordSelector)} ${what}`);
    }
  };

/** How the forms, their questions and counters stand, and what the user has answered. */
export const updateFormsInfo = updateTogether(
  'info',
  updateFormStatuses,
  updateBackupFormAnswers,
  updateFormQuestionStatuses,
  updateFormCountersValues,
);

/** Loads all that the phone keeps of the open session's forms. Fails when nothing can be had. */
export const updateFormsData = updateTogether('data', updateForms, updateFormsInfo);
