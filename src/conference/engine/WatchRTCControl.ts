import {warn} from '@/core/logging/log';
import {appInfo} from '@/platform/appInfo';
import {callMonitor} from '@/platform/callMonitor';
import type {MonitorConfig} from '@/platform/callMonitor/types';

type Labels = Record<string, string>;

const {system, version, buildNumber} = appInfo;
const baseKeys: Labels = {
  QuilloraClientOS: system,
  QuilloraClientVersion: `${version} (${buildNumber})`,
  QuilloraClientType: 'mobile',
  QuilloraJistiBuild: '17-Jun-2022',
};

let rtcApiKey: string | undefined;
let keys = baseKeys;

const configure = (config: Partial<MonitorConfig>, newKeys: Labels) => {
  if (rtcApiKey) {
    keys = newKeys;
    callMonitor.setConfig({rtcApiKey, ...config, keys});
  }
};

/**
 * Tells the monitor of calls which room and phone its measures belong to, by ids alone. It rests until the
 * service has sent a key.
 */
export const WatchRTCControl = {
  init: async (key?: string) => {
    if (key) {
      rtcApiKey = key;
      try {
        await callMonitor.start({rtcApiKey, keys});
      } catch (failure) {
        // Calls work without the monitor.
        warn(`The monitor of calls can't start: ${failure}`);
      }
    }
  },

  /** Drops the labels of earlier calls. */
  setConfig: (config: Partial<MonitorConfig>) => configure(config, {...baseKeys, ...config.keys}),

  updateConfig: (config: Partial<MonitorConfig>) => configure(config, {...keys, ...config.keys}),

  /** "health" for "https://api.example.com/health". */
  getEnvFromApiHost: (apiHost: string) =>
    new URL(apiHost).pathname.replace(/^\/|\/$/g, '') || 'prod',
};
