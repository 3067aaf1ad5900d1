/** Ends the playing that has the sound now. */
let pauseCurrent: (() => void) | undefined;

/**
 * One player sounds at a time: the one that starts pauses the one before it. Returns the way to give
 * the sound up.
 */
export const takeSound = (pause: () => void): (() => void) => {
  pauseCurrent?.();
  pauseCurrent = pause;
  return () => {
    if (pauseCurrent === pause) {
      pauseCurrent = undefined;
    }
  };
};
