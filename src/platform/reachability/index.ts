import NetInfo from '@react-native-community/netinfo';
import type {WatchReachability} from './types';

/** Before Android has looked it says "not connected" of an unknown network: that is no report yet. */
export const watchReachability: WatchReachability = listener =>
  NetInfo.addEventListener(({type, isConnected}) => {
    if (type !== 'unknown') {
      listener(isConnected);
    }
  });
