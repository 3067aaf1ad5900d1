/**
 * How long to wait before the next try, in milliseconds. Each vain one doubles it, so that what fails for
 * hours costs next to nothing.
 */
export const createPauses = (first = 5_000, longest = 60_000) => {
  let pause = first;
  return {
    next: () => {
      const now = pause;
      pause = Math.min(2 * pause, longest);
      return now;
    },
    /** All is well again, or the user has asked. */
    reset: () => {
      pause = first;
    },
  };
};
