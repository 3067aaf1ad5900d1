import {identityClient} from './index';
import {fetchTokens} from './protocol.web';
import type {IdentitySettings} from './types';

let mockKept: string | null;
jest.mock('@/platform/keyValueStorage', () => ({
  keyValueStorage: {
    read: async () => mockKept,
    write: async (_: string, value: string) => {
      mockKept = value;
    },
  },
}));
jest.unmock('@/platform/identityClient');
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
  mockKept = endpoints.token_endpoint;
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
      code: 'invalid_grant',
    },
    {
      name: "a proxy's error page",
      answer: async () => new Response('<h1>Bad gateway</h1>', {status: 502}),
    },
    {
      name: 'no network',
      answer: async () => {
        throw new TypeError('Network request failed');
      },
    },
    {
      name: 'an answer without a token',
      answer: async () => json({}),
    },
  ])('tells $name from the others', async ({answer, code}) => {
    answerTokens.mockImplementation(answer);
    await expect(refresh(newSettings(), 'old')).rejects.toMatchObject({code});
  });

  it("asks again for the server's addresses after a gateway's error", async () => {
    mockKept = null;
    const settings = newSettings();
    answerTokens.mockResolvedValue(json({access_token: 'new', expires_in: 3600}));
    jest.mocked(fetch).mockResolvedValueOnce(json({error: 'Service Unavailable'}, 503));
    await expect(refresh(settings, 'old')).rejects.toMatchObject({code: undefined});
    await expect(refresh(settings, 'old')).resolves.toMatchObject({accessToken: 'new'});
  });

  it("asks at the address of the last start before the server's own answer", async () => {
    answerTokens.mockResolvedValue(json({access_token: 'new', expires_in: 3600}));
    jest.mocked(fetch).mockResolvedValueOnce(json({}, 503));
    await expect(refresh(newSettings(), 'old')).resolves.toMatchObject({accessToken: 'new'});
  });

  it('takes no refusal from an address that the server has left', async () => {
    mockKept = 'https://id.example/left';
    const settings = newSettings();
    const refusal = {error: 'invalid_request'};
    answerTokens.mockImplementation(async () => json(refusal, 404));
    jest.mocked(fetch).mockResolvedValueOnce(json({}, 503));
    await expect(refresh(settings, 'old')).rejects.toMatchObject({code: undefined});

    answerTokens.mockResolvedValueOnce(json(refusal, 404));
    answerTokens.mockResolvedValueOnce(json({access_token: 'new', expires_in: 3600}));
    await expect(refresh(settings, 'old')).resolves.toMatchObject({accessToken: 'new'});
    expect(mockKept).toBe(endpoints.token_endpoint);
  });
});
