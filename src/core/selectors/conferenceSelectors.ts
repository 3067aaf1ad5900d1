import {createSelector} from '@reduxjs/toolkit';
import {objectToMap} from '@/core/helpers/collections';
import type {RootState} from '@/core/store/rootReducer';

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

// Participants, keyed by the service's user id, and their tracks
export const jitsiParticipantsSelector = (state: RootState) => state.JitsiReducer.participant;
export const jitsiTracksSelector = (state: RootState) => state.JitsiReducer.track;

export const participantIdByUserIdSelector = (userId: number) => (state: RootState) =>
  jitsiParticipantsSelector(state).get(userId)?.id ?? null;

const trackSelector =
  (mediaType: 'audio' | 'video') =>
  (participantId: string | null | undefined) =>
  (state: RootState) =>
    participantId ? jitsiTracksSelector(state).get(`${participantId}-${mediaType}`) : null;

export const audioTrackByParticipantIdSelector = trackSelector('audio');
export const videoTrackByParticipantIdSelector = trackSelector('video');

// Quality of the call, keyed by participant id
export const connectionStats = (state: RootState) => state.JitsiReducer.stats.connection;
export const resolutionStats = (state: RootState) => state.JitsiReducer.stats.resolution;
export const framerateStats = (state: RootState) => state.JitsiReducer.stats.framerate;
export const connectionStatsSelector = createSelector(connectionStats, objectToMap);
export const resolutionStatsSelector = createSelector(resolutionStats, objectToMap);
export const framerateStatsSelector = createSelector(framerateStats, objectToMap);

export const contentRecordingSelector = (state: RootState) => state.currentContentRecording;
