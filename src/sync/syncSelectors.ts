import {
  failedToUploadAnswersListSelector,
  failedToUploadPagesListSelector,
} from '@/core/selectors/queuesSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import type {RootState} from '@/core/store/rootReducer';

export const syncProcessingSelector = (state: RootState) => state.syncProcessing;
/** A run over the queues is open. */
export const isSyncSelector = (state: RootState) => syncProcessingSelector(state).synchronization;
/** Its window lies over the app. */
export const isSyncInSightSelector = (state: RootState) =>
  isSyncSelector(state) && !syncProcessingSelector(state).isRunHidden;
export const isSyncStopSelector = (state: RootState) => syncProcessingSelector(state).isSyncStop;

/**
 * The user sees a run, or something has failed that he hasn't dealt with. In a call it waits for the end:
 * the window would lie over "Hang up".
 */
export const isSyncScreenVisibleSelector = (state: RootState) =>
  !isStartedContentSelector(state) &&
  (isSyncInSightSelector(state) ||
    (!syncProcessingSelector(state).areFailedItemsHidden &&
      failedToUploadPagesListSelector(state).length +
        failedToUploadAnswersListSelector(state).length >
        0));
