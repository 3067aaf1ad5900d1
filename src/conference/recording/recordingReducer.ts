import {createReducer} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import * as recording from '@/core/actions/recordingActions';
import {closeSessionSuccess} from '@/core/actions/sessionActions';
import {type RecordingStatus, recordingStateStatus} from '@/core/records/recording';

export type RecordingState = {
  // The recording that this phone drives
  isStarted: boolean;
  /** As the service gave it: it can be any text, or missing. */
  localRecordingStatus: string | undefined;
  /** `localRecordingStatus` before the step that is under way. */
  statusBeforeStep: string | undefined;
  recordingServerName: string;
  recordId: number;
  recordingSession: unknown;
  /** Who is recorded. */
  userId: number | null;
  /** What the hub told last, of whichever recording. */
  remoteRec: {recStatus: RecordingStatus | null} | null;
};

const initialState: RecordingState = {
  isStarted: false,
  localRecordingStatus: recordingStateStatus.READY,
  statusBeforeStep: recordingStateStatus.READY,
  recordingServerName: '',
  recordId: 0,
  recordingSession: null,
  userId: null,
  remoteRec: null,
};

export const currentContentRecordingReducer = createReducer(initialState, builder => {
  builder
    .addCase(recording.setRecordingLocalStatus, (state, {payload}) => {
      state.localRecordingStatus = payload;
      if (payload !== recordingStateStatus.PENDING) {
        state.statusBeforeStep = payload;
      }
      state.isStarted = payload === recordingStateStatus.PROCESSING;
    })
    .addCase(recording.setRecordingServerName, (state, {payload}) => {
      state.recordingServerName = payload;
    })
    .addCase(recording.setRecordId, (state, {payload}) => {
      state.recordId = payload;
    })
    .addCase(recording.setRecordingSessionId, (state, {payload}) => {
      state.recordingSession = payload;
    })
    .addCase(recording.setRecordedUserId, (state, {payload}) => {
      state.userId = payload;
    })
    .addCase(recording.remoteRecordingChanged, (state, {payload}) => {
      state.remoteRec = {recStatus: payload.recordingStatus};
    })
    // `stopWithSession` has asked the service to stop the recording before.
    .addCase(closeSessionSuccess, () => initialState)
    .addCase(recording.resetRecordingData, () => initialState)
    .addCase(resetAppData, () => initialState);
});
