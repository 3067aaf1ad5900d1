import {identityClient} from './index';
import {fetchTokens} from './protocol.web';
import type {IdentitySettings} from './types';

const refreshers = {
  phone: identityClient.refresh,
  browser: (settings: IdentitySettings, refreshToken = '') =>
    fetchTokens(settings, {grant_type: 'refresh_token', refresh_token: refreshToken}),
};

const endpoints = {
  authorization_endpoint: 'https://id.example/auth',
  token_endpoint: 'https://id.example/token',
};

const json = (content: object, status = 200) =>
  new Response(JSON.stringify(content), {
    status,
    headers: {'content-type': 'application/json'},
  });

const answerTokens = jest.fn<Promise<Response>, [RequestInit | undefined]>();

beforeEach(() => {
  global.fetch = jest.fn(async (address, request) =>
    String(address).includes('openid-configuration') ? json(endpoints) : answerTokens(request),
  );
});

let count = 0;
const newSettings = (): IdentitySettings => ({
  // Endpoints are remembered for each server.
  issuer: `https://id${++count}.example`,
  clientId: 'field',
  redirectUrl: 'app://back',
  scopes: ['openid'],
  connectionTimeoutSeconds: 1,
});

describe.each(Object.entries(refreshers))('%s', (_, refresh) => {
  it('gets new tokens', async () => {
    answerTokens.mockResolvedValue(
      json({access_token: 'new', refresh_token: 'next', id_token: 'id', expires_in: 3600}),
    );
    const tokens = await refresh(newSettings(), 'old');
    expect(tokens).toMatchObject({accessToken: 'new', refreshToken: 'next', idToken: 'id'});
    const minutesLeft = (Date.parse(tokens.accessTokenExpirationDate) - Date.now()) / 60_000;
    expect(minutesLeft).toBeCloseTo(60, 0);
    expect(String(answerTokens.mock.lastCall?.[0]?.body)).toContain('refresh_token=old');
  });

  // Only a refusal may sign the user out.
  it.each([
    {
      name: 'a refusal',
      answer: async () => json({error: 'invalid_grant'}, 400),
      error: {code: 'invalid_grant'},
    },
    {
      name: "a proxy's error page",
      answer: async () => new Response('<h1>Bad gateway</h1>', {status: 502}),
      error: {isNetworkError: true},
    },
    {
      name: 'no network',
      answer: async () => {
        throw new TypeError('Network request failed');
      },
      error: {isNetworkError: true},
    },
    {
      name: 'an answer without a token',
      answer: async () => json({}),
      error: {isNetworkError: true},
    },
  ])('tells $name from the others', async ({answer, error}) => {
    answerTokens.mockImplementation(answer);
    await expect(refresh(newSettings(), 'old')).rejects.toMatchObject(error);
  });
});
