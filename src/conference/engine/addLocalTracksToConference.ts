import {warn} from '@/core/logging/log';
import type {JitsiConference, JitsiTrack} from '@/platform/conferencing/types';

/** One that the conference refuses keeps no other out. */
export const addLocalTracksToConference = async (
  conference: JitsiConference,
  tracks: JitsiTrack[],
) => {
  const held = conference.getLocalTracks();
  // A track can be kept under an earlier id of its user, too.
  const added = [...new Set(tracks)].filter(track => !held.includes(track));
  await Promise.all(
    added.map(track =>
      conference
        .addTrack(track)
        .catch(failure => warn(`Failed to add local track to conference: ${failure}`)),
    ),
  );
};
