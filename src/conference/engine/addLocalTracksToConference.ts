import {warn} from '@/core/logging/log';
import type {JitsiConference, JitsiTrack} from '@/platform/conferencing/types';

/** A track that is refused doesn't keep the others from being added. */
export const addLocalTracksToConference = async (
  conference: JitsiConference,
  tracks: JitsiTrack[],
) => {
  const held = conference.getLocalTracks();
  const added = tracks.filter(track => !held.includes(track));
  await Promise.all(
    added.map(track =>
      conference
        .addTrack(track)
        .catch(failure => warn(`Failed to add local track to conference: ${failure}`)),
    ),
  );
};
