import {createAction} from '@reduxjs/toolkit';
import type {RecordingStatus} from '@/core/records/recording';

// The presenter records one participant
export const prepareRecording = createAction<{contentId: number; selectedUserId: number}>(
  '[REC]PREPARE_RECORDING',
);
export const startRecording = createAction('[REC]START_RECORDING');
export const pauseRecording = createAction('[REC]PAUSE_RECORDING');
export const continueRecording = createAction('[REC]CONTINUE_RECORDING');
/** Of the given user, or of whoever is recorded. */
export const stopRecording = createAction<number | undefined>('[REC]STOP_RECORDING');
/** Stops the recording before its user leaves the call. */
export const leaveRecording = createAction('[REC]LEAVE_RECORDING');

/** The hub tells everybody in the session how the recording stands. */
export const remoteRecordingChanged = createAction<{
  userId: number;
  recordingStatus: RecordingStatus | null;
}>('[REC]REMOTE_RECORDING_CHANGED');
/** The recorder has joined the call and sees the participant. */
export const recordedVideoAttached = createAction('[REC]RECORDER_VIDEO_ATTACHED');

// What this phone knows of the recording that it drives
export const resetRecordingData = createAction('[REC]RESET_RECORDING_DATA');
export const setRecordingLocalStatus = createAction<string | undefined>(
  'session/SET_LOCAL_REC_STATUS',
);
export const setRecordedUserId = createAction<number | null>('session/SET_REC_USER_ID');
export const setRecordId = createAction<number>('session/SET_REC_ID');
export const setRecordingServerName = createAction<string>('session/SET_REC_SERVER_NAME');
export const setRecordingSessionId = createAction<unknown>('session/SET_RECORDING_SESSION_ID');
