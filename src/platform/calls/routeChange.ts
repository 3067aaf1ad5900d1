/** 1: a route has come; 2: one has gone; 0: only the one in use is another. */
export const getRouteChange = (before: string[], now: string[]) => {
  if (now.some(name => !before.includes(name))) {
    return 1;
  }
  return before.some(name => !now.includes(name)) ? 2 : 0;
};
