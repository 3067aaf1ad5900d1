import type {Calls} from './types';

/** The app shows no call on the phone's own call screen, so none can have been answered there. */
export const calls: Calls = {
  takeEarlyEvents: async () => [],
  start: () => undefined,
  activate: () => undefined,
  end: () => undefined,
  endAll: () => undefined,
  setMuted: () => undefined,
};
