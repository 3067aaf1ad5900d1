import type {ExpoConfig} from 'expo/config';
import editions from './editions.json';

/** One code base serves three editions; the application identifier chooses which one is built. */
const appId = process.env.APP_ID || 'com.vorlan.react';
if (!(appId in editions)) {
  throw new Error(
    `APP_ID "${appId}" is no edition. Use one of: ${Object.keys(editions).join(', ')}`,
  );
}
const edition = editions[appId as keyof typeof editions];

const config: ExpoConfig = {
  ...edition,
  version: '3.4.0',
  scheme: `${appId}.identityserver`,
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  icon: `./assets/${appId}/icon.png`,
  userInterfaceStyle: 'light',
  ios: {bundleIdentifier: appId, buildNumber: '512'},
  android: {package: appId, versionCode: 512},
  web: {
    bundler: 'metro',
    output: 'single',
    name: edition.name,
    favicon: `./assets/${appId}/icon.png`,
  },
  // Browsers load what a screen needs, not what all screens that aren't open have in common.
  experiments: {chunking: {mode: 'granular'}},
  plugins: ['./scripts/phoneBuild'],
  extra: {appId, buildNumber: '512'},
};

export default config;
