/*
 * Collects measurements of the call until the local participant leaves. Connection quality arrives
 * for one participant at a time and is merged in, while resolution and frame rate arrive for
 * everybody at once and replace what was there.
 */
import {createReducer} from '@reduxjs/toolkit';
import * as conference from '@/core/actions/conferenceActions';
import type {ConnectionStatsRecord, FramerateStats, ResolutionStats} from '@/core/records/call';

/** By participant id; null once they have left. */
type StatsState = {
  connection: Record<string, ConnectionStatsRecord | null>;
  resolution: ResolutionStats;
  framerate: FramerateStats;
};

const noStats: StatsState = {connection: {}, resolution: {}, framerate: {}};

/** How well each participant is connected. */
export const statsReducer = createReducer(noStats, builder => {
  builder
    .addCase(conference.jitsiConnectionQualityChanged, (state, {payload}) => {
      state.connection[payload.participantId] = payload.data;
    })
    .addCase(conference.jitsiResolutionChanged, (state, {payload}) => {
      // Being replaced whole, this also drops the null entries of those who have left, unless the
      // new data names them.
      state.resolution = payload.data;
    })
    .addCase(conference.jitsiFramerateChanged, (state, {payload}) => {
      state.framerate = payload.data;
    })
    .addCase(conference.jitsiParticipantLeft, (state, {payload: {participant}}) => {
      // The keys stay in all three records, so readers have to expect null besides a missing
      // entry.
      state.connection[participant.id] = null;
      state.resolution[participant.id] = null;
      state.framerate[participant.id] = null;
    })
    .addCase(conference.jitsiLocalParticipantLeft, () => noStats);
});
