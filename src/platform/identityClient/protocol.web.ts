import {answerSeconds} from './answerSeconds';
import {callKeptAddress} from './keptAddress';
import type {IdentityError, IdentitySettings, IdentityTokens} from './types';

/** OpenID Connect as far as a browser needs it: discovery, the request with its proof, tokens. */
type Endpoints = {
  authorization_endpoint: string;
  token_endpoint: string;
  end_session_endpoint?: string;
};

export type SignInRequest = {address: string; state: string; verifier: string; returnTo: string};

export const identityError = (message: string, code?: string): IdentityError =>
  Object.assign(new Error(message), {code});

export const cancelled = () => identityError('The sign-in was closed.', 'authentication_failed');

/** Gives the answer's status and JSON. What isn't JSON comes from something in between. */
const call = async (address: string, seconds: number, form?: Record<string, string>) => {
  try {
    const answer = await fetch(address, {
      signal: AbortSignal.timeout(seconds * 1000),
      ...(form && {method: 'POST', body: new URLSearchParams(form)}),
    });
    return {isSuccess: answer.ok, content: (await answer.json()) ?? {}};
  } catch (error) {
    throw identityError(`The identity server gave no answer: ${(error as Error).message}`);
  }
};

const known = new Map<string, Endpoints>();

export const findEndpoints = async (settings: IdentitySettings): Promise<Endpoints> => {
  const issuer = settings.issuer.replace(/\/+$/, '');
  const endpoints = known.get(issuer);
  if (endpoints) {
    return endpoints;
  }
  const {isSuccess, content} = await call(
    `${issuer}/.well-known/openid-configuration`,
    answerSeconds(settings),
  );
  if (!isSuccess || !content.authorization_endpoint || !content.token_endpoint) {
    throw identityError('The identity server does not tell how to sign in.');
  }
  known.set(issuer, content);
  return content;
};

const toText = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

const randomText = () => toText(crypto.getRandomValues(new Uint8Array(32)));

export const makeRequest = async (
  settings: IdentitySettings,
  returnTo: string,
): Promise<SignInRequest> => {
  const {authorization_endpoint: address} = await findEndpoints(settings);
  const state = randomText();
  const verifier = randomText();
  const proof = await crypto.subtle.digest('SHA-256', new TextEncoder().encode(verifier));
  const query = new URLSearchParams({
    ...settings.additionalParameters,
    client_id: settings.clientId,
    redirect_uri: returnTo,
    response_type: 'code',
    scope: settings.scopes.join(' '),
    state,
    code_challenge: toText(new Uint8Array(proof)),
    code_challenge_method: 'S256',
  });
  return {address: `${address}?${query}`, state, verifier, returnTo};
};

const requestTokens = async (
  address: string,
  settings: IdentitySettings,
  form: Record<string, string>,
): Promise<IdentityTokens> => {
  const {isSuccess, content} = await call(address, answerSeconds(settings), {
    client_id: settings.clientId,
    ...form,
  });
  if (!isSuccess || !content.access_token) {
    throw identityError(content.error_description ?? 'The identity server refused.', content.error);
  }
  return {
    accessToken: content.access_token,
    accessTokenExpirationDate: new Date(Date.now() + content.expires_in * 1000).toISOString(),
    refreshToken: content.refresh_token,
    idToken: content.id_token,
  };
};

export const fetchTokens = (settings: IdentitySettings, form: Record<string, string>) =>
  callKeptAddress(
    settings.issuer,
    async () => (await findEndpoints(settings)).token_endpoint,
    address => requestTokens(address, settings, form),
  );

/** Takes the address at which the identity server gave the user back, and gets the tokens. */
export const finishRequest = async (
  settings: IdentitySettings,
  {state, verifier, returnTo}: Omit<SignInRequest, 'address'>,
  returnedTo: string,
) => {
  const answer = new URL(returnedTo).searchParams;
  if (answer.get('state') !== state) {
    throw identityError('The answer belongs to another sign-in.', 'state_mismatch');
  }
  const code = answer.get('code');
  if (!code) {
    throw cancelled();
  }
  return fetchTokens(settings, {
    grant_type: 'authorization_code',
    code,
    redirect_uri: returnTo,
    code_verifier: verifier,
  });
};
