import type {FacingMode, JitsiTrack, MediaKind} from '@/platform/conferencing/types';

/** Stands for the own participant and tracks until the conference has given the real id. */
export const DEFAULT_PARTICIPANT_ID = 'DEFAULT_PARTICIPANT_ID';

export const CameraFacingMode = {USER: 'user', ENVIRONMENT: 'environment'} as const;
export type CameraFacingMode = FacingMode;

/** How to reach a video bridge. */
export type JitsiConnectionOptions = {
  bosh: string;
  hosts: {domain: string; focus: string; muc: string};
};

/** What the service says of its bridge, most of it for the library alone. */
export type DefaultJitsiConfig = JitsiConnectionOptions & {
  applicationName?: string;
  appId: string;
  watchRTCConfigParams?: {rtcApiKey?: string};
  [setting: string]: unknown;
};

/** The zoom of a camera is a factor: 1 is none. */
export const defaultZoomValue = 1;
/** What one request of the presenter changes. */
export const zoomStep = 0.2;

/** One participant of the running call; `id` is the conference's own id, not the service's. */
export type JitsiParticipant = {
  id: string;
  /** The service's id. Null for who is no user, such as the recorder. */
  vorlanUserId: number | null;
  name?: string;
  role?: string;
  /** This phone's own. */
  local?: boolean;
};

export type JitsiTrackRecord = {
  trackId: string;
  /** The library's own object: a video view draws its stream. */
  jitsiTrack: JitsiTrack;
  local: boolean;
  mediaType: MediaKind;
  muted: boolean;
  participantId: string;
  videoStarted: boolean;
  videoType?: string;
};

/** A participant has one track of each kind at most: a later one takes the place of the earlier. */
export const getKeyByTrack = ({
  participantId,
  mediaType,
}: {
  participantId: string | null | undefined;
  mediaType: MediaKind;
}) => `${participantId || 'UNKNOWN_ID'}-${mediaType}`;

/** How well one participant is connected. Bit rates in kilobits a second. */
export type ConnectionStatsRecord = {
  bitrateVideoUpload?: number;
  bitrateVideoDownload?: number;
  connectionQuality: number;
  /** In percent */
  packetLoss?: number;
  date: string;
};

/** By participant and stream. */
export type ResolutionStats = Record<
  string,
  Record<string, {width: number; height: number}> | null
>;
export type FramerateStats = Record<string, Record<string, number> | null>;

/** Where the sound of a call comes out. */
export type {AudioRoute} from '@/platform/calls/types';

export type PreCallSettings = {
  isAudioMuted: boolean;
  isVideoMuted: boolean;
  facingMode?: CameraFacingMode;
};
