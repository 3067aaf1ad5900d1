import type {RootState} from '@/core/store/rootReducer';

export const lastSyncDateSelector = (state: RootState) => state.health.healthDataList.lastSyncDate;
export const isLoadinghealthDataSelector = (state: RootState) =>
  state.health.healthDataList.isLoading;
export const isHealthStoreConnectedSelector = (state: RootState) =>
  state.health.healthDataList.isConnected;
export const unansweredHealthDataSelector = (state: RootState) =>
  state.health.healthDataList.unanswered;
