import {onDeviceEvent} from '../deviceChannel/index.web';
import type {ReachabilityListener, WatchReachability} from './types';

const listeners = new Set<ReachabilityListener>();
let isServiceReachable = true;

const isConnected = () => navigator.onLine && isServiceReachable;
const tellAll = () => {
  for (const listener of [...listeners]) {
    listener(isConnected());
  }
};

addEventListener('online', tellAll);
addEventListener('offline', tellAll);
onDeviceEvent('network', network => {
  if (network.isConnected !== isServiceReachable) {
    isServiceReachable = network.isConnected;
    tellAll();
  }
});

export const watchReachability: WatchReachability = listener => {
  const entry: ReachabilityListener = state => listener(state);
  listeners.add(entry);
  // As on a phone, the present state comes after the caller has got its way to stop.
  queueMicrotask(() => {
    if (listeners.has(entry)) {
      entry(isConnected());
    }
  });
  return () => {
    listeners.delete(entry);
  };
};
