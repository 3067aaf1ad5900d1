import {createAction} from '@reduxjs/toolkit';

export const startSyncHealthData = createAction('[HEALTH]START_SYNC_HEALTH_DATA');
export const syncHealthDataCompleted = createAction('[HEALTH]SYNC_HEALTH_DATA_COMPLETED');
/** The user has pressed "Connect", and the phone lets the app read. */
export const healthStoreConnected = createAction('[HEALTH]STORE_CONNECTED');
type SentMeasure = {
  measureId: number /** Missing once the service has answered. */;
  sentAt?: number;
};
export const noteHealthDataSent = createAction<SentMeasure>('[HEALTH]NOTE_DATA_SENT');
