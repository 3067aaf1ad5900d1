import type {LocalTrack} from './direct/LocalTrack';
import {loadOfficialLibrary, replaceCamera} from './official';
import {rememberCamera} from './sentCamera';
import type {Conferencing, ConferencingLibrary} from './types';

let library: Promise<ConferencingLibrary> | undefined;

/** Without the official library browsers talk to each other directly, signalled by the local service. */
const load = () => {
  library ??= loadOfficialLibrary().then(async official =>
    rememberCamera(official ?? (await import('./direct')).directCalls),
  );
  // The next call tries again.
  library.catch(() => {
    library = undefined;
  });
  return library;
};

const play = (stream: MediaStream | null | undefined) => {
  const sound = new Audio();
  sound.autoplay = true;
  sound.srcObject = stream ?? null;
  // Given a stream that is still empty, the browser stays silent also when something comes.
  stream?.addEventListener('addtrack', () => {
    sound.srcObject = stream;
  });
  return sound;
};

const sounds = new Map<string, HTMLAudioElement>();

export const conferencing: Conferencing = {
  load,

  switchCamera: async (track, change) => {
    if ('switchCamera' in track) {
      await (track as LocalTrack).switchCamera(change.facingMode);
      return track;
    }
    return replaceCamera(await load(), track, change);
  },

  playSounds: tracks => {
    const wanted = new Map(tracks.map(track => [track.getId() ?? '', track]));
    for (const [id, sound] of sounds) {
      if (!wanted.has(id)) {
        sound.srcObject = null;
        sounds.delete(id);
      }
    }
    for (const [id, track] of wanted) {
      if (!sounds.has(id)) {
        sounds.set(id, play(track.getOriginalStream()));
      }
    }
  },
};
