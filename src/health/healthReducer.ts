import {combineReducers, createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';
import {
  healthStoreConnected,
  noteHealthDataSent,
  type SentPortion,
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
  /** By measure: what the service hasn't answered to. It may still arrive. */
  unanswered: Record<number, SentPortion | undefined>;
};

const initialState: HealthDataList = {
  lastSyncDate: null,
  isLoading: false,
  isConnected: false,
  unanswered: {},
};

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
      state.unanswered[payload.measureId] = payload.portion;
    })
    // The same user can sign in again at once, and would send what still arrives.
    .addCase(resetAppData, ({unanswered}) => ({...initialState, unanswered})),
);

export const healthReducer = combineReducers({
  healthDataList: forgetAtRestart(['isLoading'], healthDataList),
});
