import {
  cancelled,
  fetchTokens,
  findEndpoints,
  finishRequest,
  identityError,
  makeRequest,
} from './protocol.web';
import {forgetLink} from './returnLink.web';
import {hasReturned, leaveForSignIn, takeReturned} from './signInRedirect.web';
import {openSignInWindow, waitForReturn} from './signInWindow.web';
import type {IdentityClient, IdentitySettings} from './types';

/** Small pages of their own, so that the app doesn't start a second time beside itself. */
const WINDOW_RETURN = `${window.location.origin}/signed-in.html`;
const LOGOUT_RETURN = `${window.location.origin}/signed-out.html`;

const isAccountPage = ({issuer, redirectUrl}: IdentitySettings) => redirectUrl.startsWith(issuer);

const signIn = async (settings: IdentitySettings) => {
  const returned = takeReturned(settings);
  if (returned) {
    return returned;
  }
  // Before anything else is waited for: a browser forgets soon that there was a press.
  const signInWindow = openSignInWindow();
  if (!signInWindow) {
    if (isAccountPage(settings)) {
      throw identityError('The browser blocked the new window.', 'window_blocked');
    }
    return leaveForSignIn(settings);
  }
  try {
    // A browser can't open an app's own address, so the way back is a page of this origin.
    const returnTo = isAccountPage(settings) ? settings.redirectUrl : WINDOW_RETURN;
    const request = await makeRequest(settings, returnTo);
    if (signInWindow.closed) {
      throw cancelled();
    }
    signInWindow.location.replace(request.address);
    return await finishRequest(settings, request, await waitForReturn(signInWindow));
  } catch (error) {
    signInWindow.close();
    throw error;
  }
};

export const identityClient: IdentityClient = {
  authorize: async settings => {
    const tokens = await signIn(settings);
    forgetLink();
    return tokens;
  },

  hasReturned,

  refresh: async (settings, refreshToken) => {
    if (!refreshToken) {
      throw identityError('There is no sign-in to refresh.', 'invalid_grant');
    }
    return fetchTokens(settings, {grant_type: 'refresh_token', refresh_token: refreshToken});
  },

  endSession: async (settings, idToken) => {
    const {end_session_endpoint: address} = await findEndpoints(settings);
    if (!address) {
      return;
    }
    const query = new URLSearchParams({
      client_id: settings.clientId,
      id_token_hint: idToken,
      post_logout_redirect_uri: LOGOUT_RETURN,
    });
    await visitUnseen(`${address}?${query}`, settings.connectionTimeoutSeconds);
  },
};

/** The identity server's own cookie goes only when the browser itself visits it. */
const visitUnseen = (address: string, timeoutSeconds: number) =>
  new Promise<void>((resolve, reject) => {
    const frame = document.createElement('iframe');
    frame.hidden = true;
    frame.src = address;
    const stop = () => {
      clearTimeout(timer);
      removeEventListener('message', listen);
      frame.remove();
    };
    const listen = ({source}: MessageEvent) => {
      if (source === frame.contentWindow) {
        stop();
        resolve();
      }
    };
    const timer = setTimeout(() => {
      stop();
      reject(identityError('The identity server did not end the session.'));
    }, timeoutSeconds * 1000);
    addEventListener('message', listen);
    document.body.append(frame);
  });
