import {
  AuthRequest,
  type DiscoveryDocument,
  exchangeCodeAsync,
  fetchDiscoveryAsync,
  refreshAsync,
  TokenError,
  type TokenResponse,
} from 'expo-auth-session';
import * as WebBrowser from 'expo-web-browser';
import {Linking, Platform} from 'react-native';
import {secureStorage} from '../secureStorage';
import {answerSeconds} from './answerSeconds';
import {callKeptAddress} from './keptAddress';
import type {IdentityClient, IdentityError, IdentitySettings, IdentityTokens} from './types';

const identityError = (message: string, code?: string): IdentityError =>
  Object.assign(new Error(message), {code});

const toIdentityError = (error: unknown) =>
  error instanceof TokenError
    ? identityError(error.message, error.code)
    : identityError(`The identity server gave no answer: ${(error as Error).message}`);

/** The library's own calls wait as long as the phone does. */
const within = async <Answer>(seconds: number, call: Promise<Answer>): Promise<Answer> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(new Error('time-out')), seconds * 1000);
  });
  try {
    return await Promise.race([call, limit]);
  } catch (error) {
    throw toIdentityError(error);
  } finally {
    clearTimeout(timer);
  }
};

const known = new Map<string, DiscoveryDocument>();

const findEndpoints = async (settings: IdentitySettings) => {
  const issuer = settings.issuer.replace(/\/+$/, '');
  const endpoints =
    known.get(issuer) ?? (await within(answerSeconds(settings), fetchDiscoveryAsync(issuer)));
  // The library takes any JSON for the addresses, also a gateway's error.
  if (!endpoints.authorizationEndpoint || !endpoints.tokenEndpoint) {
    throw identityError('The identity server does not tell how to sign in.');
  }
  known.set(issuer, endpoints);
  return endpoints;
};

const toTokens = (answer: TokenResponse): IdentityTokens => {
  if (!answer.accessToken) {
    throw toIdentityError(new Error('an answer without a token'));
  }
  return {
    accessToken: answer.accessToken,
    accessTokenExpirationDate: new Date(
      (answer.issuedAt + (answer.expiresIn ?? 0)) * 1000,
    ).toISOString(),
    refreshToken: answer.refreshToken,
    idToken: answer.idToken,
  };
};

const cancelled = () => identityError('The sign-in was closed.', 'authentication_failed');

const PAGE_LEAVES = 800;

/**
 * An iPhone answers while its page still slides away. Until that has gone it closes no window of the app below it: the
 * overlay of a sign-in would stay there, unseen, and take all touches.
 */
const untilGone = async <Answer>(page: Promise<Answer>) => {
  const answer = await page;
  if (Platform.OS === 'ios') {
    await new Promise(resolve => setTimeout(resolve, PAGE_LEAVES));
  }
  return answer;
};

/** Of the sign-in that was begun last, until it ends. */
const SECRETS = 'SIGN_IN_SECRETS';

const prompt = async (request: AuthRequest, endpoints: DiscoveryDocument) => {
  await request.makeAuthUrlAsync(endpoints);
  const {state, codeVerifier, codeChallenge} = request;
  await secureStorage.write(SECRETS, JSON.stringify({state, codeVerifier, codeChallenge}));
  return untilGone(request.promptAsync(endpoints));
};

/**
 * Android may end the app behind the browser, where its user signs in all the same. The way back then opens the
 * app anew, and the next press needs no browser. Who comes back without having signed in, as to look up a code,
 * is shown the same page at the next press, also that of an invitation: its answer fits only the same secrets.
 */
const takeUpLast = async (request: AuthRequest) => {
  Object.assign(request, JSON.parse((await secureStorage.read(SECRETS)) ?? '{}'));
  const link = await Linking.getInitialURL();
  return link?.includes(`state=${request.state}`) ? request.parseReturnUrl(link) : undefined;
};

/** Android would show one that was left open again in the place of the next, also in that of the next sign-in. */
const accountPage = {createTask: false};

export const identityClient: IdentityClient = {
  authorize: async settings => {
    const {clientId, redirectUrl, scopes, additionalParameters, issuer} = settings;
    const endpoints = await findEndpoints(settings);
    const request = new AuthRequest({
      clientId,
      redirectUri: redirectUrl,
      scopes,
      extraParams: additionalParameters,
      usePKCE: true,
    });
    if (redirectUrl.startsWith(issuer)) {
      // The way leads to a page of the identity server, not back here: closing it ends the visit.
      const page = await request.makeAuthUrlAsync(endpoints);
      await untilGone(WebBrowser.openAuthSessionAsync(page, undefined, accountPage));
      throw cancelled();
    }
    const result = (await takeUpLast(request)) ?? (await prompt(request, endpoints));
    if (result.type !== 'dismiss') {
      await secureStorage.remove(SECRETS);
    }
    if (result.type !== 'success') {
      throw cancelled();
    }
    const exchange = exchangeCodeAsync(
      {
        clientId,
        code: result.params.code,
        redirectUri: redirectUrl,
        extraParams: {code_verifier: request.codeVerifier ?? ''},
      },
      endpoints,
    );
    return toTokens(await within(answerSeconds(settings), exchange));
  },

  hasReturned: () => false,

  refresh: async (settings, refreshToken) => {
    if (!refreshToken) {
      throw identityError('There is no sign-in to refresh.', 'invalid_grant');
    }
    return callKeptAddress(
      settings.issuer,
      async () => String((await findEndpoints(settings)).tokenEndpoint),
      async tokenEndpoint => {
        const refresh = refreshAsync({clientId: settings.clientId, refreshToken}, {tokenEndpoint});
        return toTokens(await within(answerSeconds(settings), refresh));
      },
    );
  },

  endSession: async (settings, idToken, returnTo) => {
    const {endSessionEndpoint} = await findEndpoints(settings);
    if (endSessionEndpoint) {
      const query = new URLSearchParams({
        client_id: settings.clientId,
        id_token_hint: idToken,
        post_logout_redirect_uri: returnTo,
      });
      const page = `${endSessionEndpoint}?${query}`;
      await untilGone(WebBrowser.openAuthSessionAsync(page, returnTo, accountPage));
    }
  },
};
