/*
 * Wraps a library so that opening tracks also notes the video track among them, in one variable
 * for the whole module.
 */
import type {ConferencingLibrary, JitsiLocalTrack} from './types';

let camera: JitsiLocalTrack | undefined;

/** The camera that was opened last for a call. */
export const getSentCamera = () => camera;

export const rememberCamera = ({
  createLocalTracks,
  ...library
}: ConferencingLibrary): ConferencingLibrary => ({
  ...library,
  createLocalTracks: async options => {
    const tracks = await createLocalTracks(options);
    const opened = tracks.find(track => track.getType() === 'video');
    // Opening only a microphone leaves the remembered camera as it was.
    camera = (opened as JitsiLocalTrack | undefined) ?? camera;
    return tracks;
  },
});
