import {lockAsync, OrientationLock, unlockAsync} from 'expo-screen-orientation';

// Desktop browsers can't be turned, and say so.
const ignore = () => undefined;

/** Holds the screen upright until it is let go. */
export const keepUpright = () => {
  lockAsync(OrientationLock.PORTRAIT_UP).catch(ignore);
  return () => void unlockAsync().catch(ignore);
};
