import '@/core/store/immutableMaps';
import {createReducer} from '@reduxjs/toolkit';

/** One participant of the running call; `id` is the conference's own id, not the service's. */
export type JitsiParticipant = {id: string};

export type JitsiTrackRecord = {
  participantId: string;
  mediaType: 'audio' | 'video';
  muted?: boolean;
};

export type JitsiState = {
  connection: Record<string, unknown>;
  libJitsiMeet: {config?: unknown; initializationError?: unknown; initialized?: boolean};
  largeVideo: {participantId?: string; userId?: number};
  /** Keyed by the service's user id. */
  participant: Map<number, JitsiParticipant>;
  /** Keyed by the participant id, "-" and the media type. */
  track: Map<string, JitsiTrackRecord>;
  conference: {conference: unknown; room?: unknown};
  conferenceVisible: boolean;
  stats: Record<'connection' | 'resolution' | 'framerate', Record<string, unknown>>;
};

const initialState: JitsiState = {
  connection: {},
  libJitsiMeet: {},
  largeVideo: {},
  participant: new Map(),
  track: new Map(),
  conference: {conference: null},
  conferenceVisible: false,
  stats: {connection: {}, resolution: {}, framerate: {}},
};

export const JitsiReducer = createReducer(initialState, () => {});
