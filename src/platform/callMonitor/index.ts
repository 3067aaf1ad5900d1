import type {CallMonitor} from './types';

let monitor: typeof import('@testrtc/watchrtc-sdk').default | undefined;

// It is loaded only for a service that has a key: nobody else's calls are watched.
export const callMonitor: CallMonitor = {
  start: async config => {
    monitor ??= (await import('@testrtc/watchrtc-sdk')).default;
    monitor.init(config);
  },
  setConfig: config => monitor?.setConfig(config),
};
