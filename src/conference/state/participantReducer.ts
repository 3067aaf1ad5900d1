/*
 * Keeps who is in the call, at most one record per user. Joining and leaving go by user id, while
 * the connection's own id decides whether a leaving still concerns the stored record. The cases
 * write into a draft of the Map, which Immer allows only with its Map support enabled.
 */
import '@/core/store/immutableMaps';
import {createReducer} from '@reduxjs/toolkit';
import {initApp} from '@/core/actions/appActions';
import {
  jitsiLocalParticipantLeft,
  jitsiParticipantJoined,
  jitsiParticipantLeft,
  jitsiUpdateLocalParticipantId,
} from '@/core/actions/conferenceActions';
import type {JitsiParticipant} from '@/core/records/call';

/** By the service's user id. Recorders have none, and share the place under null. */
type ParticipantState = Map<number | null, JitsiParticipant>;

const nobody: ParticipantState = new Map();

export const participantReducer = createReducer(nobody, builder => {
  builder
    .addCase(initApp, () => nobody)
    .addCase(jitsiLocalParticipantLeft, () => nobody)
    .addCase(jitsiParticipantJoined, (state, {payload: {participant}}) => {
      // A second join of the same user replaces the first record.
      state.set(participant.vorlanUserId, participant);
    })
    .addCase(jitsiParticipantLeft, (state, {payload: {participant}}) => {
      // A user who has come back by another connection stays.
      if (state.get(participant.vorlanUserId)?.id === participant.id) {
        state.delete(participant.vorlanUserId);
      }
    })
    .addCase(jitsiUpdateLocalParticipantId, (state, {payload}) => {
      // Only the id inside the record changes, as the Map's key is the user id. With nobody local
      // nothing is written, and the same Map stays.
      for (const participant of state.values()) {
        if (participant.local) {
          participant.id = payload;
        }
      }
    });
});
