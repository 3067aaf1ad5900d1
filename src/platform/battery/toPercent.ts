/** Systems tell the charge as a fraction, and one that they don't know as a number below zero. */
export const toPercent = (fraction: number) =>
  fraction >= 0 ? Math.min(100, Math.round(fraction * 100)) : null;
