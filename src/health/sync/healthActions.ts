import {createAction} from '@reduxjs/toolkit';

export const startSyncHealthData = createAction('[HEALTH]START_SYNC_HEALTH_DATA');
export const syncHealthDataCompleted = createAction('[HEALTH]SYNC_HEALTH_DATA_COMPLETED');
/** The user has pressed "Connect", and the phone lets the app read. */
export const healthStoreConnected = createAction('[HEALTH]STORE_CONNECTED');
/** When measurements left last; nothing once all have their answer. */
export const noteHealthDataSent = createAction<number | undefined>('[HEALTH]NOTE_DATA_SENT');
