import {appInfo} from '@/platform/appInfo';

/** NaN where the phone names no number: such a build is neither too old nor under maintenance. */
export const getInstalledBuild = () =>
  appInfo.buildNumber.trim() ? Number(appInfo.buildNumber) : Number.NaN;
