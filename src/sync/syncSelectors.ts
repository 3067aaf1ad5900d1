import type {RootState} from '@/core/store/rootReducer';

export const syncProcessingSelector = (state: RootState) => state.syncProcessing;
/** A run over the queues is open. */
export const isSyncSelector = (state: RootState) => syncProcessingSelector(state).synchronization;
export const isSyncCanceledSelector = (state: RootState) =>
  syncProcessingSelector(state).isSyncCanceled;
export const isSyncStopSelector = (state: RootState) => syncProcessingSelector(state).isSyncStop;
