import {getGlobalConfig} from '@/core/config/globalConfig';

/** The phone also reports the way back from the identity server as a link. It leads nowhere. */
export const isSignInReturn = (url: string) => {
  const {authRedirectUrl, authLogoutRedirectUrl} = getGlobalConfig() ?? {};
  return [authRedirectUrl, authLogoutRedirectUrl].some(
    address => address && url.startsWith(address),
  );
};
