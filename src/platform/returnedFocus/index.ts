/** Phones scroll nothing when a window closes. */
export const ReturnedFocus = () => null;
