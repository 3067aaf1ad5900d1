import {
  failedToUploadAnswersListSelector,
  failedToUploadPagesListSelector,
} from '@/core/selectors/queuesSelectors';
import type {RootState} from '@/core/store/rootReducer';

export const syncProcessingSelector = (state: RootState) => state.syncProcessing;
/** A run over the queues is open. */
export const isSyncSelector = (state: RootState) => syncProcessingSelector(state).synchronization;
export const isSyncCanceledSelector = (state: RootState) =>
  syncProcessingSelector(state).isSyncCanceled;
export const isSyncStopSelector = (state: RootState) => syncProcessingSelector(state).isSyncStop;

/** A run is open, or something has failed that the user hasn't dealt with. */
export const isSyncScreenVisibleSelector = (state: RootState) =>
  isSyncSelector(state) ||
  (!syncProcessingSelector(state).areFailedItemsHidden &&
    failedToUploadPagesListSelector(state).length +
      failedToUploadAnswersListSelector(state).length >
      0);
