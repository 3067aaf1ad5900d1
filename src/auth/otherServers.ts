import type {AppConfig} from '@/core/config/appConfig';
import {getDefaultConfig} from '@/core/config/editionDefaults';
import {appInfo} from '@/platform/appInfo';

const getHost = (address: string) => address.replace(/^https?:\/\//, '').replace(/\/+$/, '');

/** Of the service, the sign-in and the calls. */
export const getUsualServers = () => {
  const {apiHost, authUrl, webrtcDomain} = getDefaultConfig(appInfo.applicationId);
  return {apiHost, authUrl, webrtcDomain};
};

/**
 * Whoever had the phone before can have pointed it at a server of their own, which would get the next
 * user's sign-in, or their calls. Says so when a server isn't the one of the app's edition.
 */
export const nameOtherServers = (config: Partial<AppConfig>) => {
  const others = Object.entries(getUsualServers()).flatMap(([name, usual]) => {
    const address = config[name as keyof ReturnType<typeof getUsualServers>];
    return address && address !== usual ? [getHost(address)] : [];
  });
  return others.length === 0
    ? undefined
    : `This phone is set to another server: ${[...new Set(others)].join(', ')}`;
};
