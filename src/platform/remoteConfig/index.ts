import {
  fetchAndActivate,
  getRemoteConfig,
  getValue,
  type RemoteConfig as Library,
} from '@react-native-firebase/remote-config';
import type {RemoteConfig} from './types';

let library: Library | undefined;
const open = () => {
  library ??= getRemoteConfig();
  return library;
};

/** A sign-in waits for the answer; the library's own limit is a minute. */
const LONGEST_WAIT = 10_000;

export const remoteConfig: RemoteConfig = {
  fetchAndActivate: async cacheSeconds => {
    open().settings = {
      minimumFetchIntervalMillis: cacheSeconds * 1000,
      fetchTimeoutMillis: LONGEST_WAIT,
    };
    await fetchAndActivate(open());
  },
  getValue: key => {
    const value = getValue(open(), key);
    return {value: value.asString(), source: value.getSource()};
  },
};
