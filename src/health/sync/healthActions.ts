import {createAction} from '@reduxjs/toolkit';

export const startSyncHealthData = createAction('[HEALTH]START_SYNC_HEALTH_DATA');
export const syncHealthDataCompleted = createAction('[HEALTH]SYNC_HEALTH_DATA_COMPLETED');
/** The user has pressed "Connect", and the phone lets the app read. */
export const healthStoreConnected = createAction('[HEALTH]STORE_CONNECTED');

/** Measurements of one kind that have left, and the time of the newest. */
export type SentPortion = {sentAt: number; newest: number};
/** Without a portion: the service has answered to the last one. */
export const noteHealthDataSent = createAction<{measureId: number; portion?: SentPortion}>(
  '[HEALTH]NOTE_DATA_SENT',
);
