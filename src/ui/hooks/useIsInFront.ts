import {useSyncExternalStore} from 'react';
import {AppState} from 'react-native';
import {calls} from '@/platform/calls';

const follow = (tell: () => void) => {
  const subscription = AppState.addEventListener('change', tell);
  return () => subscription.remove();
};

/**
 * False while the phone is dark, or shows another app or a ring over its lock. Behind them this one can go on, as
 * in a call.
 */
export const isInFront = () => AppState.currentState !== 'background' && !calls.isRingOverLock();

export const useIsInFront = () => useSyncExternalStore(follow, isInFront);
