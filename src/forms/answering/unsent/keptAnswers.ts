import {createAction, createReducer} from '@reduxjs/toolkit';
import type {ControlAnswer} from '@/core/records/answer';
import {withOwnedWork} from '@/sync/ownedWork';

/** No answers: nothing is kept for the place any longer. */
export const keepUnsentAnswers = createAction<{place: string; answers: ControlAnswer[]}>(
  '[FORMS]KEEP_UNSENT_ANSWERS',
);

type KeptAnswers = {
  /** By the screen on which they were filled in: a form, or one question of it. */
  byPlace: Record<string, ControlAnswer[]>;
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
