import {
  fetchAndActivate,
  getRemoteConfig,
  getValue,
  type RemoteConfig as Library,
} from '@react-native-firebase/remote-config';
import type {RemoteConfig} from './types';

/** A sign-in waits for the answer; the library's own limit is a minute, and not for all that it does. */
const LONGEST_WAIT = 10_000;

let library: Library | undefined;
const open = () => {
  library ??= getRemoteConfig();
  return library;
};

let running: Promise<unknown> | undefined;

/** New settings cancel a fetch that is under way, so all who ask meanwhile share one. */
const fetchValues = (cacheSeconds: number) => {
  open().settings = {
    minimumFetchIntervalMillis: cacheSeconds * 1000,
    fetchTimeoutMillis: LONGEST_WAIT,
  };
  return fetchAndActivate(open()).finally(() => {
    running = undefined;
  });
};

export const remoteConfig: RemoteConfig = {
  fetchAndActivate: async cacheSeconds => {
    running ??= fetchValues(cacheSeconds);
    let timer: ReturnType<typeof setTimeout> | undefined;
    const limit = new Promise((_, reject) => {
      timer = setTimeout(() => reject(new Error('time-out')), LONGEST_WAIT);
    });
    await Promise.race([running, limit]).finally(() => clearTimeout(timer));
  },
  getValue: key => {
    const value = getValue(open(), key);
    return {value: value.asString(), source: value.getSource()};
  },
};
