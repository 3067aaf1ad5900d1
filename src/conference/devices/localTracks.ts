import {DEFAULT_PARTICIPANT_ID, getKeyByTrack} from '@/core/records/call';
import {
  jitsiTracksSelector,
  participantIdByUserIdSelector,
} from '@/core/selectors/conferenceSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import type {RootState} from '@/core/store/rootReducer';
import type {JitsiLocalTrack, JitsiTrack, MediaKind} from '@/platform/conferencing/types';

const ids = new WeakMap<JitsiTrack, string>();

/** The library's own id of a camera changes each time that it is switched off and on. */
export const getTrackId = (track: JitsiTrack) => {
  const id = ids.get(track) ?? track.getId() ?? crypto.randomUUID();
  ids.set(track, id);
  return id;
};

/** Until the conference has given an id, the user's own tracks are kept under `DEFAULT_PARTICIPANT_ID`. */
export const ownParticipantIdSelector = (state: RootState) =>
  participantIdByUserIdSelector(currentUserIdSelector(state) ?? 0)(state) ?? DEFAULT_PARTICIPANT_ID;

export const localTrackSelector = (mediaType: MediaKind) => (state: RootState) =>
  jitsiTracksSelector(state).get(
    getKeyByTrack({participantId: ownParticipantIdSelector(state), mediaType}),
  );

export const localTracksSelector = (state: RootState) =>
  [...jitsiTracksSelector(state).values()]
    .filter(({local}) => local)
    .map(({jitsiTrack}) => jitsiTrack as JitsiLocalTrack);

/** Switches cameras and microphones off for good. */
export const letGo = (tracks: JitsiTrack[]) => {
  for (const track of tracks) {
    track.dispose().catch(failure => console.warn('A track stays open', failure));
  }
};
