import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';
import {
  healthStoreConnected,
  noteHealthDataSent,
  startSyncHealthData,
  syncHealthDataCompleted,
} from './sync/healthActions';

type HealthDataList = {
  /** When the last sync ended, whatever became of it. */
  lastSyncDate: string | null;
  isLoading: boolean;
  /**
   * The signed-in user lets this app read the phone's health store. A phone keeps its own permission over
   * a sign-out; without this the measurements of one person would enter the record of the next.
   */
  isConnected: boolean;
  /** When a pass that was broken off sent its last measurements: they may still arrive. */
  sentAt?: number;
};

const initialState: HealthDataList = {lastSyncDate: null, isLoading: false, isConnected: false};

const healthDataList = createReducer(initialState, builder =>
  builder
    .addCase(healthStoreConnected, state => {
      state.isConnected = true;
    })
    .addCase(startSyncHealthData, state => {
      state.isLoading = true;
    })
    .addCase(syncHealthDataCompleted, state => {
      state.isLoading = false;
      state.lastSyncDate = new Date().toISOString();
    })
    .addCase(noteHealthDataSent, (state, {payload}) => {
      state.sentAt = payload;
    })
    // Whoever signs in again must not send once more what still arrives.
    .addCase(resetAppData, ({sentAt}) => ({...initialState, sentAt})),
);

export const healthReducer = combineReducers({
  healthDataList: forgetAtRestart(['isLoading'], healthDataList),
});
