import {createSelector} from '@reduxjs/toolkit';
import {getKeyByTrack} from '@/core/records/call';
import {recordingStateStatus} from '@/core/records/recording';
import type {RootState} from '@/core/store/rootReducer';
import type {MediaKind} from '@/platform/conferencing/types';

export const connectionSelector = (state: RootState) => state.JitsiReducer.connection;
export const jitsiLibConfigSelector = (state: RootState) => state.JitsiReducer.libJitsiMeet;
export const jitsiConferenceSelector = (state: RootState) => state.JitsiReducer.conference;
export const isJitsiConferenceInitedSelector = createSelector(
  jitsiConferenceSelector,
  ({conference}) => Boolean(conference),
);
export const jitsiLargeVideoSelector = (state: RootState) => state.JitsiReducer.largeVideo;
export const conferenceVisibleSelector = (state: RootState) => state.JitsiReducer.conferenceVisible;
export const defaultJitsiConfigSelector = (state: RootState) => state.defaultJitsiConfig;
export const cameraSettingsSelector = (state: RootState) => state.cameraSettings;
export const preCallSettingsSelector = (state: RootState) => state.session.preCall.preCallSettings;
export const audioRoutesSelector = (state: RootState) => state.session.preCall.audioRoutes;

// Participants, keyed by the service's user id, and their tracks
export const jitsiParticipantsSelector = (state: RootState) => state.JitsiReducer.participant;
export const jitsiTracksSelector = (state: RootState) => state.JitsiReducer.track;

export const participantIdByUserIdSelector = (userId: number) => (state: RootState) =>
  jitsiParticipantsSelector(state).get(userId)?.id ?? null;

const trackSelector =
  (mediaType: MediaKind) => (participantId: string | null | undefined) => (state: RootState) =>
    participantId
      ? jitsiTracksSelector(state).get(getKeyByTrack({participantId, mediaType}))
      : null;

export const audioTrackByParticipantIdSelector = trackSelector('audio');
export const videoTrackByParticipantIdSelector = trackSelector('video');

// Quality of the call, keyed by participant id. It changes all the time: a part of the screen that shows
// one participant reads that one alone.
const connectionStats = (state: RootState) => state.JitsiReducer.stats.connection;
export const resolutionStats = (state: RootState) => state.JitsiReducer.stats.resolution;
export const framerateStats = (state: RootState) => state.JitsiReducer.stats.framerate;
export const connectionStatsByParticipantIdSelector =
  (participantId: string | null | undefined) => (state: RootState) =>
    (participantId && connectionStats(state)[participantId]) || null;

// Recording of a participant: what this phone drives, and what the hub tells of it
export const contentRecordingSelector = (state: RootState) => state.currentContentRecording;
const remoteStatusSelector = (state: RootState) =>
  contentRecordingSelector(state).remoteRec?.recStatus;
export const recordingInProcessSelector = (state: RootState) =>
  remoteStatusSelector(state)?.State === recordingStateStatus.PROCESSING;
export const recordingStartDateSelector = (state: RootState) =>
  remoteStatusSelector(state)?.StartDate ?? 0;
export const recordedUserSelector = (userId: number) => (state: RootState) =>
  remoteStatusSelector(state)?.SelectedUser === userId;
