import type {Conferencing} from './types';

export const conferencing: Conferencing = {
  load: async () => {
    throw new Error('This build has no library for calls.');
  },
  switchCamera: async track => track,
  playSounds: () => undefined,
};
