import {createAction, createReducer} from '@reduxjs/toolkit';
import {addFilesSuccess} from '@/core/actions/pageActions';
import type {BackupAnswer, ControlAnswer} from '@/core/records/answer';
import type {StateRecord} from '@/core/store/persistence/keptState';
import {withOwnedWork} from '@/sync/ownedWork';

/** As a screen hands it over. */
export type UnsentAnswer = ControlAnswer & {
  /** The chosen page, where each question has its own. */
  pageId?: number;
};

/** With the time at which it was filled in, as it can get too old to count. */
export type KeptAnswer = UnsentAnswer & Pick<BackupAnswer, 'createdOn'>;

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
  builder
    .addCase(keepUnsentAnswers, ({byPlace}, {payload: {place, answers}}) => {
      if (answers.length > 0) {
        byPlace[place] = answers;
      } else {
        delete byPlace[place];
      }
    })
    // The page waited for its upload, and has the service's id from now on.
    .addCase(addFilesSuccess, ({byPlace}, {payload: {fakePageData, newPageList}}) => {
      for (const answer of Object.values(byPlace).flat()) {
        if (answer.pageId === fakePageData.pageId) {
          answer.pageId = newPageList[0].Id;
        }
      }
    });
});

/** What was filled in and not submitted when the app ended, or others closed the session. */
export const keptAnswersReducer = withOwnedWork(
  () => ({}),
  reduceKept,
  ({forms}) => (forms as StateRecord).keptAnswers,
);
