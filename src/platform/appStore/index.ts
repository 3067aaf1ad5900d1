import {getLocales} from 'expo-localization';
import {appInfo} from '../appInfo';
import type {AppStore} from './types';
import {isNewer} from './version';

const androidPage = (appId: string) =>
  `https://play.google.com/store/apps/details?id=${encodeURIComponent(appId)}`;

type AppleRecord = {version?: string; trackViewUrl?: string};

const lookUpAtApple = async (appId: string): Promise<AppleRecord> => {
  // Apple looks in the store of the United States alone, unless it is told another.
  const country = getLocales()[0]?.regionCode ?? 'US';
  const query = new URLSearchParams({bundleId: appId, country});
  const answer = await fetch(`https://itunes.apple.com/lookup?${query}`);
  return (await answer.json()).results?.[0] ?? {};
};

/** The one store has an address to ask for the version, the other only writes it on its page. */
const readOfferedVersion = async (): Promise<string> => {
  const {applicationId, system} = appInfo;
  if (system === 'ios') {
    return (await lookUpAtApple(applicationId)).version ?? '';
  }
  const page = await (await fetch(androidPage(applicationId))).text();
  return /\[\[\["(\d+(?:\.\d+)+)"\]\]/.exec(page)?.[1] ?? '';
};

export const appStore: AppStore = {
  getPageAddress: async ({iOSAppId, appId}) => {
    if (appInfo.system === 'android') {
      return androidPage(appId);
    }
    // An edition without a number of its own in the store is found by its application identifier.
    return iOSAppId
      ? `https://apps.apple.com/app/id${encodeURIComponent(iOSAppId)}`
      : ((await lookUpAtApple(appId)).trackViewUrl ?? null);
  },
  isNewerVersionAvailable: async () => isNewer(await readOfferedVersion(), appInfo.version),
};
