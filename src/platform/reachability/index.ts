import NetInfo from '@react-native-community/netinfo';
import type {WatchReachability} from './types';

export const watchReachability: WatchReachability = listener =>
  NetInfo.addEventListener(({isConnected}) => listener(isConnected));
