import {inspect} from 'node:util';
import {authService} from '@/core/services';
import {identityClient} from '@/platform/identityClient';
import * as errors from './apiErrors';
import {apiFetch} from './apiFetch';

jest.mock('@/platform/appInfo', () => ({
  appInfo: {applicationId: 'com.vorlan.quillora.health', version: '3.4.0', buildNumber: '512'},
}));
jest.mock('@/platform/crashReports', () => ({crashReports: {log: jest.fn()}}));
jest.mock('@/platform/identityClient', () => ({
  identityClient: {authorize: jest.fn(), refresh: jest.fn()},
}));
jest.mock('@/platform/keyValueStorage', () => ({keyValueStorage: {read: async () => null}}));
jest.mock('@/platform/secureStorage', () => ({
  secureStorage: {read: async () => null, write: async () => {}, remove: async () => {}},
}));

const network = jest.fn<Promise<Response>, [string, RequestInit]>();
const {authorize, refresh} = jest.mocked(identityClient);

const answer = (status: number, body: unknown = '') =>
  ({
    status,
    text: async () => (typeof body === 'string' ? body : JSON.stringify(body)),
  }) as Response;

const createTokens = (accessToken: string) => ({
  accessToken,
  accessTokenExpirationDate: new Date(Date.now() + 3_600_000).toISOString(),
});

const signIn = async () => {
  authorize.mockResolvedValueOnce(createTokens('first'));
  await authService.login();
  await authService.setTenantSubdomain('acme');
};

const getFailure = (url = 'api/pages') => apiFetch({data: {url}}).catch(error => error);

const sent = (call = 0) => {
  const [address, {headers, ...init}] = network.mock.calls[call];
  return {address, headers: headers as Record<string, string>, ...init};
};

beforeEach(async () => {
  jest.resetAllMocks();
  global.fetch = network as unknown as typeof fetch;
  await authService.logout();
});

it.each([
  {url: 'api/folders/create', params: undefined, path: '/health/api/folders/create'},
  {url: '/api/folders/create', params: {}, path: '/health/api/folders/create'},
  {
    url: '/api/geo?isWebUser=false',
    params: {a: null, b: '', c: [1, null, 2], d: 0, e: false, f: undefined},
    path: '/health/api/geo?isWebUser=false&c=1&c=2&d=0&e=false',
  },
  {
    url: '/api/forms',
    params: {'status[0]': "it's 5 & more"},
    path: '/health/api/forms?status%5B0%5D=it%27s%205%20%26%20more',
  },
])('$url reaches $path', async ({url, params, path}) => {
  network.mockResolvedValueOnce(answer(200, {Id: 5}));
  expect(await apiFetch({data: {url, params}})).toEqual({status: 200, data: {Id: 5}});
  expect(sent().address.replace(/^https:\/\/[^/]+/, '')).toBe(path);
});

it('tells who asks, and sends the body as JSON', async () => {
  network.mockResolvedValue(answer(204));
  await apiFetch({data: {url: '/api/account/pingApi'}});
  expect(sent()).toMatchObject({method: 'GET', body: undefined});
  expect(sent().headers).toEqual({Accept: 'application/json', 'x-app-version': '3.4.0 (512)'});

  await signIn();
  await apiFetch({data: {url: '/api/invites', method: 'post', data: {token: 'a'}}});
  expect(sent(1)).toMatchObject({method: 'POST', body: '{"token":"a"}'});
  expect(sent(1).headers).toMatchObject({
    Authorization: 'Bearer first',
    'x-tenant-subdomain': 'acme',
    'Content-Type': 'application/json;charset=UTF-8',
  });
});

describe('a token that the service refuses', () => {
  beforeEach(signIn);

  it('is renewed once, however many calls it stopped', async () => {
    network.mockImplementation(async (_, {headers}) =>
      (headers as Record<string, string>).Authorization === 'Bearer second'
        ? answer(200, 'done')
        : answer(401),
    );
    refresh.mockResolvedValueOnce(createTokens('second'));
    const calls = ['a', 'b', 'c'].map(url => apiFetch({data: {url}}));
    expect((await Promise.all(calls)).map(({data}) => data)).toEqual(['done', 'done', 'done']);
    expect(network).toHaveBeenCalledTimes(6);
    expect(refresh).toHaveBeenCalledTimes(1);
  });

  it.each([
    {name: 'the new one is refused too', renew: async () => createTokens('second'), sends: 2},
    {name: 'the refresh is refused', renew: () => Promise.reject(new Error('no')), sends: 1},
  ])('ends in a 401 when $name', async ({renew, sends}) => {
    network.mockResolvedValue(answer(401));
    refresh.mockImplementationOnce(renew);
    const error = await getFailure();
    expect(error).toBeInstanceOf(errors.ApiError);
    expect(error.response).toEqual({status: 401, isNetworkError: false, data: ''});
    expect(network).toHaveBeenCalledTimes(sends);
  });

  it('is no refusal when the refresh got no answer', async () => {
    network.mockResolvedValue(answer(401));
    refresh.mockRejectedValueOnce(Object.assign(new Error('offline'), {isNetworkError: true}));
    expect(await getFailure()).toBeInstanceOf(errors.ApiConnectionError);
  });
});

const fromService = {Error: {Message: 'The page is locked.'}};
const byDefault = 'Something went wrong. Please try later.';
const restricted = 'Access to the tenant has been restricted.';

it.each([
  {status: 403, body: 'TenantRequiresMfa', kind: errors.TenantRequiresMfaApiError},
  {status: 403, body: '"ProfileDisabled"', kind: errors.ProfileDisabledApiError},
  {status: 403, body: fromService, kind: errors.ForbiddenApiError, message: restricted},
  {status: 500, body: fromService, kind: errors.ApiServerError, message: 'The page is locked.'},
  {status: 503, body: '', kind: errors.ApiServerError, message: byDefault},
  {status: 404, body: 'No such page', kind: errors.ApiError, message: 'No such page'},
  {status: 400, body: {Error: {Message: ''}}, kind: errors.ApiError, message: byDefault},
])('$status with $body is a $kind.name', async ({status, body, kind, message}) => {
  await signIn();
  network.mockResolvedValueOnce(answer(status, body));
  const error = await getFailure();
  expect(error.constructor).toBe(kind);
  expect(error.response).toMatchObject({status, isNetworkError: false});
  expect(message === undefined || error.message === message).toBe(true);
  // Failures travel in actions, which are logged: no token may come along.
  expect(inspect(error, {showHidden: true, depth: 9})).not.toContain('Bearer');
});

it('waits no longer than a call allows', async () => {
  network.mockReturnValueOnce(new Promise(() => undefined));
  const call = apiFetch({data: {url: 'a', timeLimit: 10}});
  await expect(call).rejects.toBeInstanceOf(errors.ApiConnectionError);
  expect(sent().signal?.aborted).toBe(true);
});

it('has no answer without a network, after a cancel, or when the answer breaks off', async () => {
  const brokenOff = {status: 200, text: () => Promise.reject(new Error('reset'))};
  network.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  network.mockResolvedValueOnce(brokenOff as unknown as Response);
  for (const error of [await getFailure(), await getFailure()]) {
    expect(error).toBeInstanceOf(errors.ApiConnectionError);
    expect(error.message).toBe('Problem with network connection.');
    expect(error.response).toEqual({status: undefined, isNetworkError: true, data: undefined});
  }
  const {signal} = new AbortController();
  network.mockResolvedValueOnce(answer(200));
  await apiFetch({data: {url: 'a'}, signal});
  expect(sent(2).signal).toBe(signal);
});
