/** In browsers the navigators do without swipes, and the start without the library. */
export const installGestures = () => undefined;
