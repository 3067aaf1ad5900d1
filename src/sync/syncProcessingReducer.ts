import {createReducer, isAnyOf} from '@reduxjs/toolkit';
import {setOnlineModeSuccess} from '@/core/actions/appActions';
import * as queue from '@/core/actions/queueActions';
import {joinSessionConference} from '@/core/actions/sessionActions';

const initialState = {
  syncPages: false,
  syncAnswers: false,
  /** "3/10": which of the run's pages is on its way */
  uploadStatePages: null as string | null,
  uploadStateAnswers: null as string | null,
  /** From 0 to 1, of the file that is under way. */
  progress: 0,
  synchronization: false,
  /** The run brings up what was done offline, and can be postponed. */
  isSyncModal: false,
  /** The run goes on behind whatever the user does. */
  isRunHidden: false,
  /** The user postponed the last run. */
  isSyncStop: false,
  /** The user deals with them later. */
  areFailedItemsHidden: false,
};

const hasFailed = isAnyOf(
  queue.addPageToFailedPagesList,
  queue.addAnswerToFailedAnswersList,
  queue.addAnswersToFailedAnswersList,
);

/** How the run over both queues stands. */
export const syncProcessingReducer = createReducer(initialState, builder => {
  builder
    .addCase(queue.startSynchronization, (state, {payload}) => {
      state.synchronization = true;
      state.isSyncModal = payload?.isSyncModal ?? false;
      state.isRunHidden = payload?.isHidden ?? false;
      state.areFailedItemsHidden &&= state.isRunHidden;
      state.isSyncStop = false;
    })
    .addCase(queue.finishSynchronization, state => ({
      ...initialState,
      areFailedItemsHidden: state.areFailedItemsHidden,
      syncAnswers: state.syncAnswers,
      isSyncStop: state.isSyncStop,
    }))
    .addCase(queue.cancelSynchronization, state => ({
      ...initialState,
      areFailedItemsHidden: state.areFailedItemsHidden,
      isSyncStop: state.isSyncStop,
    }))
    .addCase(queue.stopSynchronization, state => {
      state.isSyncStop = true;
    })

    .addCase(queue.startProcessingPagesQueue, state => {
      state.syncPages = true;
      state.isSyncStop = false;
    })
    .addCase(queue.stopProcessingPagesQueue, state => {
      state.syncPages = false;
      state.uploadStatePages = null;
      state.progress = 0;
    })
    .addCase(queue.startProcessingAnswersQueue, state => {
      state.syncAnswers = true;
      state.isSyncStop = false;
    })
    .addCase(queue.stopProcessingAnswersQueue, state => {
      state.syncAnswers = false;
      state.uploadStateAnswers = null;
    })

    .addCase(queue.postponeFailedToUploadItems, state => {
      state.areFailedItemsHidden = true;
    })
    // Now they can be tried again.
    .addCase(setOnlineModeSuccess, state => {
      state.areFailedItemsHidden = false;
      state.isSyncStop = false;
    })
    .addCase(queue.setProgress, (state, {payload}) => {
      state.progress = payload;
    })
    .addCase(queue.setUploadStatePages, (state, {payload}) => {
      state.uploadStatePages = payload;
    })
    .addCase(queue.setUploadStateAnswers, (state, {payload}) => {
      state.uploadStateAnswers = payload;
    })
    // The run goes on behind a call that begins, and comes up no more when it ends.
    .addMatcher(isAnyOf(queue.hideSynchronization, joinSessionConference), state => {
      state.isRunHidden = true;
    })
    // "Postpone" was said of earlier failures, not of this one.
    .addMatcher(hasFailed, state => {
      state.areFailedItemsHidden = false;
    });
});
