import {createAction, createReducer} from '@reduxjs/toolkit';
import type {BackupAnswer, ControlAnswer} from '@/core/records/answer';
import {withOwnedWork} from '@/sync/ownedWork';

/** With the time at which it was filled in, as it can get too old to count. */
export type KeptAnswer = ControlAnswer & Pick<BackupAnswer, 'createdOn'>;

/** No answers: nothing is kept for the place any longer. */
export const keepUnsentAnswers = createAction<{place: string; answers: KeptAnswer[]}>(
  '[FORMS]KEEP_UNSENT_ANSWERS',
);

type KeptAnswers = {
  /** By the screen on which they were filled in: a form, or one question of it. */
  byPlace: Record<string, KeptAnswer[]>;
};

const initialState: KeptAnswers = {byPlace: {}};

const reduceKept = createReducer(initialState, builder => {
  builder.addCase(keepUnsentAnswers, ({byPlace}, {payload: {place, answers}}) => {
    if (answers.length > 0) {
      byPlace[place] = answers;
    } else {
      delete byPlace[place];
    }
  });
});

/** What was filled in and not submitted when the app ended, or others closed the session. */
export const keptAnswersReducer = withOwnedWork((state: object = {}) => state, reduceKept);
