import type {CallCamera} from './types';

const NO_ZOOM = 100;

/** The phones' library for calls has neither zoom nor light. */
export const callCamera: CallCamera = {
  setup: onReady => onReady(),
  reset: () => undefined,
  setParams: async ({zoom, flash}) => {
    if (zoom > 1 || flash) {
      throw new Error('The camera has no zoom and no light during a call.');
    }
  },
  getMaxZoom: async () => NO_ZOOM,
  takePicture: async () => undefined,
};
