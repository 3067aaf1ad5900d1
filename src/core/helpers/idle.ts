/** Waits for a moment in which the app has nothing to draw or to answer, or for the longest time given. */
export const idle = (longest?: number) =>
  new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve());
      if (longest !== undefined) {
        // Phones pay no heed to the limit that the callback itself can be given.
        setTimeout(resolve, longest);
      }
    } else {
      setTimeout(resolve, 0);
    }
  });
