import NetInfo from '@react-native-community/netinfo';
import {Platform} from 'react-native';
import type {WatchReachability} from './types';

/** Before Android has looked it says "not connected" of an unknown network: that is no report yet. */
export const watchReachability: WatchReachability = listener =>
  NetInfo.addEventListener(({type, isConnected}) => {
    if (type !== 'unknown') {
      listener(isConnected, Platform.OS === 'ios' ? type : undefined);
    }
  });
