import type {ExpoConfig} from 'expo/config';
import editions from './editions.json';
import {buildNumber, version} from './package.json';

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
  version,
  scheme: `${appId}.identityserver`,
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  icon: `./assets/${appId}/icon.png`,
  userInterfaceStyle: 'light',
  ios: {bundleIdentifier: appId, buildNumber: String(buildNumber)},
  android: {package: appId, versionCode: buildNumber},
  web: {
    bundler: 'metro',
    output: 'single',
    name: edition.name,
    favicon: `./assets/${appId}/icon.png`,
  },
  // Browsers load what a screen needs, not what all screens that aren't open have in common.
  experiments: {chunking: {mode: 'granular'}},
  plugins: ['./scripts/phoneBuild'],
  extra: {appId, buildNumber: String(buildNumber)},
};

export default config;
