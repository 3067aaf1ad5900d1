import {createAction} from '@reduxjs/toolkit';
import type {
  AudioRoute,
  CameraFacingMode,
  ConnectionStatsRecord,
  FramerateStats,
  JitsiParticipant,
  JitsiTrackRecord,
  ResolutionStats,
} from '@/core/records/call';
import type {
  ConferenceParticipant,
  JitsiConference,
  JitsiConnection,
  JitsiTrack,
  MediaKind,
} from '@/platform/conferencing/types';
import {createRequestActions} from './createRequestActions';

// The library and the connection to the video bridge
export const setDomain = createAction<string>('[JITSI]SET_DOMAIN');
export const jitsiSetConfig = createAction<Record<string, unknown>>('[JITSI]SET_CONFIG');
export const jitsiLibInitialized = createAction<boolean>('[JITSI]LIB_INITIALIZED');
export const jitsiLibDispose = createAction('[JITSI]LIB_DISPOSED');
export const jitsiConnect = createAction<{
  /** A bridge of the session's own; without one the service's default serves. */
  domain: string | null;
  isVideobridgeTokenDisabled: boolean;
}>('[JITSI]CONNECT');
export const jitsiDisconnect = createAction('[JITSI]DISCONNECT');
export const {request: getJitsiTokenRequest, success: getJitsiTokenSuccess} = createRequestActions<
  {roomName: string},
  {access_token: string}
>('GET_JITSI_TOKEN');
export const jitsiConnectionEstablished = createAction<{connection: JitsiConnection}>(
  '[JITSI]CONNECTION_ESTABLISHED',
);
export const jitsiConnectionFailed = createAction<{code?: string} | undefined>(
  '[JITSI]CONNECTION_FAILED',
);
export const jitsiConnectionDisconnected = createAction('[JITSI]CONNECTION_DISCONNECTED');

// The conference
export const jitsiSetRoom = createAction<string>('[JITSI]SET_ROOM');
export const jitsiConferenceJoined = createAction<{conference: JitsiConference}>(
  '[JITSI]CONFERENCE_JOINED',
);
export const jitsiConferenceLeft = createAction('[JITSI]CONFERENCE_LEFT');
export const jitsiConferenceFailed = createAction<{code: string}>('[JITSI]CONFERENCE_FAILED');
export const jitsiConferenceError = createAction<{code: string}>('[JITSI]CONFERENCE_ERROR');
/** The conference has removed this phone. */
export const jitsiUserKicked = createAction('[JITSI]USER_KICKED');

// Participants, and who is shown large
export const jitsiParticipantJoined = createAction<{participant: JitsiParticipant}>(
  '[JITSI]PARTICIPANT_JOINED',
);
export const recorderParticipantJoined = createAction<{participant: {id: string}}>(
  '[REC]PARTICIPANT_JOINED',
);
export const jitsiParticipantLeft = createAction<{
  participant: {id: string; vorlanUserId: number | null; user?: ConferenceParticipant};
}>('[JITSI]PARTICIPANT_LEFT');
export const jitsiParticipantUpdated = createAction<{
  participant: Pick<JitsiParticipant, 'id' | 'vorlanUserId' | 'role'>;
}>('[JITSI]PARTICIPANT_UPDATED');
export const jitsiLocalParticipantLeft = createAction('[JITSI]LOCAL_PARTICIPANT_LEFT');
/** The id that the conference gave this phone. */
export const jitsiUpdateLocalParticipantId = createAction<string>(
  '[JITSI]UPDATE_LOCAL_PARTICIPANT_ID',
);
/** A press on a participant, named by the id in the call: shows them large, on the call's screen. */
export const jitsiSelectParticipantInLargeVideo = createAction<string>(
  '[JITSI]SELECT_PARTICIPANT_IN_LARGE_VIDEO',
);
export const jitsiLargeVideoParticipantChanged = createAction<string>(
  '[JITSI]LARGE_VIDEO_PARTICIPANT_CHANGED',
);
/** Back to the grid. */
export const jitsiResetLargeVideo = createAction('[JITSI]RESET_LARGE_VIDEO');

// Tracks, mute and camera
/** The library has just opened camera and microphone. */
export const jitsiUpdateLocalTracks = createAction<JitsiTrack[]>('[JITSI]UPDATE_LOCAL_TRACKS');
export const jitsiAddTrack = createAction<{
  t: JitsiTrack;
  /** Of an own one. Absent: as its user chose before the call. */
  isMuted?: boolean;
}>('[JITSI]ADD_TRACK');
export const jitsiTrackAdded = createAction<{track: JitsiTrackRecord}>('[JITSI]TRACK_ADDED');
/** Names a track and its owner. */
export type NamedTrack = {
  trackId: string;
  mediaType: MediaKind;
  participantId: string | null | undefined;
};
export const jitsiTrackRemoved = createAction<NamedTrack>('[JITSI]TRACK_REMOVED');
export const jitsiTracksMuteChanged = createAction<NamedTrack & {muted: boolean}>(
  '[JITSI]TRACKS_MUTE_CHANGED',
);
export const jitsiCleanLocalTracks = createAction('[JITSI]CLEAN_LOCAL_TRACKS');
/** Switches camera and microphone off for good: the user has left without joining. */
export const jitsiResetLocalTracks = createAction('[JITSI]RESET_LOCAL_TRACKS');
export const jitsiAudioMutedChanged = createAction<{isAudioMuted: boolean}>(
  '[JITSI]AUDIO_MUTED_CHANGED',
);
/** The user's wish; some phones can't grant it. */
export const jitsiRequestLocalVideoMute = createAction<{isVideoMuted: boolean}>(
  '[JITSI]REQUEST_LOCAL_VIDEO_MUTE',
);
export const jitsiLocalVideoMutedChanged = createAction<{isVideoMuted: boolean}>(
  '[JITSI]VIDEO_MUTED_CHANGED',
);
// What the presenter asks of the phone of the named user
export const jitsiRemoteVideoMutedChanged = createAction<{
  vorlanUserId: number | null;
  isVideoMuted: boolean;
}>('[JITSI]REMOTE_VIDEO_MUTED_CHANGED');
export const jitsiRemoteAudioMutedChanged = createAction<{
  vorlanUserId: number | null;
  /** Absent: the other way round than it is. */
  isAudioMuted?: boolean;
}>('[JITSI]REMOTE_AUDIO_MUTED_CHANGED');
export const jitsiTakeSnapshot = createAction<{vorlanUserId: number | null}>(
  '[JITSI]TAKE_SNAPSHOT',
);
/** The user's wish; some phones can't grant it. */
export const jitsiRequestToggleCamera = createAction('[JITSI]REQUEST_TOGGLE_CAMERA');
export const jitsiToggleCameraFacingMode = createAction('[JITSI]TOGGLE_CAMERA_FACING_MODE');

// Statistics
export const jitsiConnectionQualityChanged = createAction<{
  participantId: string;
  data: ConnectionStatsRecord;
}>('[JITSI]JITSI_CONNECTION_QUALITY_CHANGED');
export const jitsiResolutionChanged = createAction<{data: ResolutionStats}>(
  '[JITSI]JITSI_RESOLUTION_CHANGED',
);
export const jitsiFramerateChanged = createAction<{data: FramerateStats}>(
  '[JITSI]JITSI_FRAMERATE_CHANGED',
);

// The phone's own camera during a call
export const setCameraSettings = createAction<{zoom: number; flash: boolean}>(
  'SET_CAMERA_SETTINGS',
);
/** In percent */
export const setCameraMaxZoom = createAction<number>('SET_CAMERA_MAX_ZOOM');
export const setCameraFacingMode = createAction<CameraFacingMode>('SET_CAMERA_FACING_MODE');

// The screen before the call
/** Opens camera and microphone. Without a facing mode the one that the user chose last. */
export const createPreviewLocalTrack = createAction<CameraFacingMode | undefined>(
  'CREATE_PREVIEW_LOCAL_TRACK',
);
export const changePreviewFacingMode = createAction<CameraFacingMode>('CHANGE_PREVIEW_FACING_MODE');
export const togglePreviewVideo = createAction<{trackId: string; muted: boolean}>(
  'TOGGLE_PREVIEW_VIDEO',
);
export const togglePreviewAudio = createAction<{trackId: string; muted: boolean}>(
  'TOGGLE_PREVIEW_AUDIO',
);
/** Named by the route's name. */
export const setAudioRoute = createAction<string>('SET_AUDIO_ROUTE');
export const setAudioRoutes = createAction<AudioRoute[]>('SET_AUDIO_ROUTES');
export const resetAudioRoutes = createAction('RESET_AUDIO_ROUTES');

// What the presenter does with another participant's phone
/** The service's user id. */
export const kickUser = createAction<number>('[CONFERENCE]KIK_USER');
/** The user whose phone takes the photo. */
export const takeRemoteSnapshot = createAction<number>('[CONFERENCE]TAKE_REMOTE_SNAPSHOT');
/** `videoState`: true switches the camera on. Callers pass the track's present `muted`. */
export const setRemoteUserVideoState = createAction<{userId: number; videoState: boolean}>(
  '[CONFERENCE]SET_REMOTE_USER_VIDEO_STATE',
);
export const setRemoteUserAudioState = createAction<{userId: number; audioState: boolean}>(
  '[CONFERENCE]SET_REMOTE_USER_AUDIO_STATE',
);
