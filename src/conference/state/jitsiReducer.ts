/*
 * Combines the state of a running call from small reducers that don't read each other. What ties
 * them together is the actions: one jitsiParticipantLeft clears the large place here and also
 * reaches participants, tracks and statistics, all within the same dispatch. The connection, the
 * conference and the library's setup are tracked apart, so one can end while another stays. Their
 * cases return new objects or a shared starting value and don't write into the state.
 */
import {combineReducers, createReducer} from '@reduxjs/toolkit';
import * as conference from '@/core/actions/conferenceActions';
import {leftMedia, setConferenceVisible} from '@/core/actions/sessionActions';
import {getVorlanUserId} from '@/core/helpers/ids';
import type {JitsiConnectionOptions} from '@/core/records/call';
import type {JitsiConference, JitsiConnection} from '@/platform/conferencing/types';
import {getJitsiConnectionOptions} from './jitsiConnectionOptions';
import {participantReducer} from './participantReducer';
import {statsReducer} from './statsReducer';
import {trackReducer} from './trackReducer';

type ConnectionState = {
  connection: JitsiConnection | null;
  /** Those of the default bridge. */
  connectionOptions: JitsiConnectionOptions | null;
};
type LibraryState = {
  config: Record<string, unknown>;
  /**
   * Cleared whenever jitsiLibInitialized arrives, whatever its payload.
   */
  initializationError: unknown;
  initialized: boolean;
};
/**
 * Both fields name the same person and change together: 12-b as participant goes with 12 as user.
 */
type LargeVideoState = {participantId: string | null; participantVorlanUserId: number | null};
type ConferenceState = {conference: JitsiConference | null; room: string | null};

const noConnection: ConnectionState = {connection: null, connectionOptions: null};
/**
 * Serves both as the starting state and as the base under every later configuration.
 */
const newLibrary: LibraryState = {
  config: {disableAudioLevels: false, disableThirdPartyRequests: true},
  initializationError: null,
  initialized: false,
};
const nobodyLarge: LargeVideoState = {participantId: null, participantVorlanUserId: null};
const noConference: ConferenceState = {conference: null, room: null};

// The library's objects are put in and taken out whole: what changes inside them shows through events.
const connection = createReducer(noConnection, builder => {
  builder
    .addCase(conference.setDomain, (state, {payload}) => ({
      ...state,
      connectionOptions: {...state.connectionOptions, ...getJitsiConnectionOptions(payload)},
    }))
    .addCase(conference.jitsiConnectionEstablished, (state, {payload}) => ({
      ...state,
      connection: payload.connection,
    }))
    .addCase(conference.jitsiConnectionDisconnected, state => ({...state, connection: null}));
});

const libJitsiMeet = createReducer(newLibrary, builder => {
  // The configuration is built from the defaults each time, not from the previous one. After
  // {disableAudioLevels: true}, setting {} brings false back. Disposing of the library also drops
  // the configuration, not just the initialized flag.
  builder
    .addCase(conference.jitsiSetConfig, (state, {payload}) => ({
      ...state,
      config: {...newLibrary.config, ...payload},
      // The next call sets the library up anew.
      initialized: false,
    }))
    .addCase(conference.jitsiLibInitialized, (state, {payload}) => ({
      ...state,
      initialized: payload,
      initializationError: null,
    }))
    .addCase(conference.jitsiLibDispose, () => newLibrary);
});

const largeVideo = createReducer(nobodyLarge, builder => {
  // The user id is worked out once, when the place is taken. When somebody else leaves, the same
  // state object is returned, so nothing that watches it is woken.
  builder
    .addCase(conference.jitsiLargeVideoParticipantChanged, (_, {payload}) => ({
      participantId: payload,
      participantVorlanUserId: getVorlanUserId(payload),
    }))
    .addCase(conference.jitsiParticipantLeft, (state, {payload}) =>
      payload.participant.id === state.participantId ? nobodyLarge : state,
    )
    .addCase(conference.jitsiLocalParticipantLeft, () => nobodyLarge)
    .addCase(conference.jitsiResetLargeVideo, () => nobodyLarge);
});

const conferenceReducer = createReducer(noConference, builder => {
  // Leaving clears the room together with the conference, so the room has to be set again before
  // anything can read it for a new join.
  builder
    .addCase(conference.jitsiSetRoom, (state, {payload}) => ({...state, room: payload}))
    .addCase(conference.jitsiConferenceJoined, (state, {payload}) => ({
      ...state,
      conference: payload.conference,
    }))
    .addCase(conference.jitsiConferenceLeft, () => noConference);
});

const conferenceVisible = createReducer(false, builder => {
  // Only leftMedia or an explicit action hides the call. jitsiConferenceLeft has no case here, so
  // a call that is being joined anew stays visible.
  builder
    .addCase(setConferenceVisible, (_, {payload}) => payload.visible)
    .addCase(leftMedia, () => false);
});

/** The running call. It holds objects of the library, so none of it is kept for the next start. */
export const JitsiReducer = combineReducers({
  connection,
  libJitsiMeet,
  largeVideo,
  participant: participantReducer,
  track: trackReducer,
  conference: conferenceReducer,
  conferenceVisible,
  stats: statsReducer,
});
