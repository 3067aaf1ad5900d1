import Constants from 'expo-constants';
import type {AppInfo} from './types';

// A browser knows nothing of the app it shows; the build settings come along in the bundle.
const config = Constants.expoConfig;

export const appInfo: AppInfo = {
  name: config?.name ?? '',
  applicationId: config?.extra?.appId ?? '',
  version: config?.version ?? '',
  buildNumber: config?.extra?.buildNumber ?? '',
  system: 'web',
  systemVersion: 0,
  brand: '',
  model: '',
};
