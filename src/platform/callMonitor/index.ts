import type {CallMonitor} from './types';

let monitor: typeof import('@testrtc/watchrtc-sdk').default | undefined;

// `WatchRTCControl` starts it only when the service gives a key: without one no call is watched.
export const callMonitor: CallMonitor = {
  start: async config => {
    monitor ??= (await import('@testrtc/watchrtc-sdk')).default;
    monitor.init(config);
  },
  setConfig: config => monitor?.setConfig(config),
};
