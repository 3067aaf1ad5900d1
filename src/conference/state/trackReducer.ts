import {createReducer} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import * as conference from '@/core/actions/conferenceActions';
import {getKeyByTrack, type JitsiTrackRecord} from '@/core/records/call';

type TrackState = ReadonlyMap<string, JitsiTrackRecord>;

const noTracks: TrackState = new Map();

const without = (state: TrackState, keys: string[]) =>
  keys.some(key => state.has(key))
    ? new Map([...state].filter(([key]) => !keys.includes(key)))
    : state;

const keysOf = (participantId: string) =>
  (['audio', 'video'] as const).map(mediaType => getKeyByTrack({participantId, mediaType}));

/** The named track, unless a newer one has taken its place. */
const find = (state: TrackState, named: conference.NamedTrack) => {
  const track = state.get(getKeyByTrack(named));
  return track?.trackId === named.trackId ? track : undefined;
};

/** Each conference gives its own id to the user. */
const nameLocalTracks = (state: TrackState, participantId: string): TrackState =>
  new Map(
    [...state.values()].map(track => {
      const named = track.local ? {...track, participantId} : track;
      return [getKeyByTrack(named), named];
    }),
  );

/** Cameras and microphones of the call, by participant and kind. */
export const trackReducer = createReducer(noTracks, builder => {
  builder
    .addCase(initApp, () => noTracks)
    .addCase(conference.jitsiCleanLocalTracks, () => noTracks)
    // While the call is connected anew, the others' last pictures would stand still, or go black.
    .addCase(
      conference.jitsiConferenceLeft,
      state => new Map([...state].filter(([, {local}]) => local)),
    )
    .addCase(conference.jitsiTrackAdded, (state, {payload: {track}}) =>
      new Map(state).set(getKeyByTrack(track), track),
    )
    .addCase(conference.jitsiTracksMuteChanged, (state, {payload}) => {
      const track = find(state, payload);
      return track && track.muted !== payload.muted
        ? new Map(state).set(getKeyByTrack(track), {...track, muted: payload.muted})
        : state;
    })
    .addCase(conference.jitsiTrackRemoved, (state, {payload}) =>
      find(state, payload) ? without(state, [getKeyByTrack(payload)]) : state,
    )
    .addCase(conference.jitsiParticipantLeft, (state, {payload}) =>
      without(state, keysOf(payload.participant.id)),
    )
    .addCase(conference.jitsiUpdateLocalParticipantId, (state, {payload}) =>
      nameLocalTracks(state, payload),
    );
});
