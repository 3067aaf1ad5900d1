import {createAction} from '@reduxjs/toolkit';

/** Somebody has left the call; `vorlanUserId` is the service's id of the user. */
export const jitsiParticipantLeft = createAction<{
  participant: {id: string; vorlanUserId: number; user?: unknown};
}>('[JITSI]PARTICIPANT_LEFT');
/** The participant's own id in the call. */
export const jitsiSelectParticipantInLargeVideo = createAction<string>(
  '[JITSI]SELECT_PARTICIPANT_IN_LARGE_VIDEO',
);
