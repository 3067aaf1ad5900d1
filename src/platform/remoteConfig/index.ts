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

export const remoteConfig: RemoteConfig = {
  fetchAndActivate: async cacheSeconds => {
    open().settings = {...open().settings, minimumFetchIntervalMillis: cacheSeconds * 1000};
    await fetchAndActivate(open());
  },
  getValue: key => {
    const value = getValue(open(), key);
    return {value: value.asString(), source: value.getSource()};
  },
};
