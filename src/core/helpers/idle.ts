/** Waits for a moment in which the app has nothing to draw or to answer, or for the longest time given. */
export const idle = (longest?: number) =>
  new Promise<void>(resolve => {
    if (typeof requestIdleCallback === 'function') {
      requestIdleCallback(() => resolve(), {timeout: longest});
    } else {
      setTimeout(resolve, 0);
    }
  });
