import {appInfo} from '@/platform/appInfo';

/** For example "3.4.0 (512)". */
export const APP_VERSION = `${appInfo.version} (${appInfo.buildNumber})`;
