import {useSyncExternalStore} from 'react';
import {AppState} from 'react-native';

const follow = (tell: () => void) => {
  const subscription = AppState.addEventListener('change', tell);
  return () => subscription.remove();
};

/** False while the phone is dark or shows another app. Behind them this one can go on, as in a call. */
export const useIsInFront = () =>
  useSyncExternalStore(follow, () => AppState.currentState !== 'background');
