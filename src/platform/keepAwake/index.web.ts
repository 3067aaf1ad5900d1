import type {KeepAwake} from './types';

const tags = new Set<string>();
let lock: Promise<WakeLockSentinel | undefined> | undefined;

/** A browser may refuse (a low battery, a page that isn't seen): the screen then goes dark as ever. */
const hold = () => {
  lock = navigator.wakeLock?.request('screen').catch(() => undefined);
};

// A browser takes the lock back whenever the page is out of sight.
document.addEventListener('visibilitychange', () => {
  if (tags.size > 0 && document.visibilityState === 'visible') {
    hold();
  }
});

export const keepAwake: KeepAwake = {
  activate: tag => {
    if (tags.size === 0) {
      hold();
    }
    tags.add(tag);
  },
  deactivate: tag => {
    if (tags.delete(tag) && tags.size === 0) {
      lock?.then(held => held?.release());
    }
  },
};
