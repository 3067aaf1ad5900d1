import {call, select, takeEvery} from 'typed-redux-saga';
import * as actions from '@/core/actions/conferenceActions';
import {jitsiTracksSelector} from '@/core/selectors/conferenceSelectors';
import {guarded} from '@/core/store/workflows';
import {conferencing} from '@/platform/conferencing';

function* playSounds() {
  const tracks = [...(yield* select(jitsiTracksSelector)).values()];
  const others = tracks.filter(({local, mediaType}) => !local && mediaType === 'audio');
  yield* call(
    conferencing.playSounds,
    others.map(({jitsiTrack}) => jitsiTrack),
  );
}

/** The others are heard whichever screen is in front. */
export function* soundsSaga() {
  yield* takeEvery(
    [
      actions.jitsiTrackAdded,
      actions.jitsiTrackRemoved,
      actions.jitsiParticipantLeft,
      actions.jitsiConferenceLeft,
      actions.jitsiCleanLocalTracks,
    ],
    guarded(playSounds),
  );
}
