import type {UnknownAction} from '@reduxjs/toolkit';
import {select} from 'typed-redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import * as backup from '@/core/actions/backupActions';
import {formWordSelector} from '@/core/selectors/formWordSelector';
import {putAndWait} from '@/core/store/workflows';

type AnswerOf = Parameters<typeof putAndWait>[1];

/**
 * Brings the open session's copy of one kind up to date, or fails with what couldn't be updated. A
 * copy that is there already counts when the service can't be reached.
 */
export const updateStep = (
  sync: () => UnknownAction,
  success: AnswerOf,
  failed: AnswerOf,
  what: string,
) =>
  function* update() {
    const answer = yield* putAndWait(sync(), success, failed, resetAppData);
    if (answer.type !== success.type) {
      throw new Error(`Cannot update ${yield* select(formWordSelector)} ${what}`);
    }
  };

export const updateBackupFormAnswers = updateStep(
  backup.syncBackupFormAnswers,
  backup.syncBackupFormAnswersSuccess,
  backup.syncBackupFormAnswersFailed,
  'answers',
);

export const updateFormQuestionStatuses = updateStep(
  backup.syncBackupFormQuestionStatuses,
  backup.syncBackupFormQuestionStatusesSuccess,
  backup.syncBackupFormQuestionStatusesFailed,
  'answers statuses',
);

export const updateFormCountersValues = updateStep(
  backup.syncBackupFormCountersValues,
  backup.syncBackupFormCountersValuesSuccess,
  backup.syncBackupFormCountersValuesFailed,
  'counters values',
);
