import {inspect} from 'node:util';
import {authService} from '@/core/services';
import {appInfo} from '@/platform/appInfo';
import {identityClient} from '@/platform/identityClient';
import * as errors from './apiErrors';
import {apiFetch} from './apiFetch';

jest.mock('@/platform/appInfo', () => ({
  appInfo: {
    applicationId: 'com.vorlan.quillora.health',
    version: '3.4.0',
    buildNumber: '512',
    system: 'android',
  },
}));
jest.mock('@/platform/identityClient', () => ({
  identityClient: {authorize: jest.fn(), refresh: jest.fn()},
}));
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
    {
      name: 'trouble of the service when new ones are refused too',
      renew: async () => createTokens(`new-${network.mock.calls.length}`),
      kind: errors.ApiError,
      sends: 3,
    },
    {
      name: 'the end of the sign-in when the refresh is refused',
      renew: () => Promise.reject(Object.assign(new Error('no'), {code: 'invalid_grant'})),
      kind: errors.SignInRefusedApiError,
      sends: 1,
    },
  ])('is $name', async ({renew, kind, sends}) => {
    network.mockResolvedValue(answer(401));
    refresh.mockImplementation(renew);
    const error = await getFailure();
    expect(error.constructor).toBe(kind);
    expect(error.response).toEqual({status: 401, isNetworkError: false, data: ''});
    expect(network).toHaveBeenCalledTimes(sends);
  });

  it('asks for another one when a refresh has just brought it', async () => {
    network.mockImplementation(async (_, {headers}) =>
      (headers as Record<string, string>).Authorization === 'Bearer third'
        ? answer(200, 'done')
        : answer(401),
    );
    refresh.mockResolvedValueOnce(createTokens('second'));
    await authService.refreshAccessToken();
    refresh.mockResolvedValueOnce(createTokens('third'));
    expect(await apiFetch({data: {url: 'a'}})).toMatchObject({data: 'done'});
  });

  it('is no refusal when the refresh got no answer', async () => {
    network.mockResolvedValue(answer(401));
    refresh.mockRejectedValueOnce(new Error('offline'));
    expect(await getFailure()).toBeInstanceOf(errors.ApiConnectionError);
  });
});

describe('a call whose user has left', () => {
  const lateAnswer = () => {
    let end = (_: Response) => {};
    network.mockReturnValueOnce(
      new Promise(resolve => {
        end = resolve;
      }),
    );
    return (late: Response) => end(late);
  };
  const settle = () => new Promise(resolve => setTimeout(resolve, 5));
  const signInBen = async () => {
    await authService.logout();
    authorize.mockResolvedValueOnce(createTokens('ben'));
    await authService.login();
    await authService.setTenantSubdomain('other');
  };
  beforeEach(signIn);

  it('is never sent as the next user', async () => {
    let renew = (_: ReturnType<typeof createTokens>) => {};
    refresh.mockReturnValueOnce(
      new Promise(resolve => {
        renew = resolve;
      }),
    );
    authorize.mockResolvedValueOnce({
      ...createTokens('old'),
      accessTokenExpirationDate: new Date(0).toISOString(),
    });
    await authService.login();
    const failure = getFailure();
    await settle();
    await signInBen();
    renew(createTokens('new'));
    expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
    expect(network).not.toHaveBeenCalled();
  });

  it.each([
    {name: 'refused', status: 401, leave: signInBen},
    {name: 'good', status: 200, leave: signInBen},
    {name: 'good', status: 200, leave: () => authService.setTenantSubdomain('other')},
  ])('has no answer, and is not sent again, when it comes late and $name', async example => {
    const end = lateAnswer();
    const failure = getFailure();
    await settle();
    await example.leave();
    end(answer(example.status, '{}'));
    expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
    expect(network).toHaveBeenCalledTimes(1);
    expect(refresh).not.toHaveBeenCalled();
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
  {status: 429, body: '<html>Busy</html>', kind: errors.ApiError, message: byDefault},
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

it.each([
  {name: 'its own limit', data: {url: 'a', timeLimit: 10}, seconds: 0.01},
  {name: 'the limit of all calls', data: {url: 'a'}, seconds: 60},
])('waits no longer than $name', async ({data, seconds}) => {
  jest.useFakeTimers();
  network.mockReturnValueOnce(new Promise(() => undefined));
  const failure = apiFetch({data}).catch(error => error);
  await jest.advanceTimersByTimeAsync(seconds * 1000);
  jest.useRealTimers();
  expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
  expect(sent().signal?.aborted).toBe(true);
});

it('lets a long answer arrive once it has begun', async () => {
  jest.useFakeTimers();
  let arrive = (_: string) => {};
  const text = new Promise<string>(resolve => {
    arrive = resolve;
  });
  network.mockResolvedValueOnce({status: 200, text: () => text} as Response);
  const call = apiFetch({data: {url: 'a'}});
  await jest.advanceTimersByTimeAsync(200_000);
  arrive('[1]');
  jest.useRealTimers();
  expect(await call).toEqual({status: 200, data: [1]});
});

describe('an upload', () => {
  /** The phone's way to send, as far as uploads need it. */
  class FakeRequest {
    static last: FakeRequest;
    upload = {onprogress: (_: {loaded: number; total: number}) => {}};
    onload = () => {};
    onabort = () => {};
    status = 0;
    responseText = '';
    body?: string;
    timeout = 0;
    open = jest.fn();
    setRequestHeader = jest.fn();
    abort = jest.fn(() => this.onabort());
    constructor() {
      FakeRequest.last = this;
    }
    send(body: string) {
      this.body = body;
    }
  }
  const {XMLHttpRequest} = global;
  beforeEach(() => {
    jest.useFakeTimers();
    global.XMLHttpRequest = FakeRequest as never;
  });
  afterEach(() => {
    jest.useRealTimers();
    global.XMLHttpRequest = XMLHttpRequest;
  });
  const data = {url: 'a', method: 'post', isUpload: true, data: 'picture'};

  it('takes as long as it moves, and ends when it stands still', async () => {
    const onProgress = jest.fn();
    const failure = apiFetch({data, onProgress}).catch(error => error);
    for (const loaded of [1, 3, 8]) {
      await jest.advanceTimersByTimeAsync(50_000);
      FakeRequest.last.upload.onprogress({loaded, total: 4});
    }
    expect(onProgress.mock.calls).toEqual([[0.25], [0.75], [1]]);
    expect(FakeRequest.last.abort).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
    expect(FakeRequest.last.abort).toHaveBeenCalled();
  });

  it('gives its answer, and ends when its caller stops it', async () => {
    const call = apiFetch({data});
    await jest.advanceTimersByTimeAsync(1);
    Object.assign(FakeRequest.last, {status: 200, responseText: '{"Id":5}'}).onload();
    expect(await call).toEqual({status: 200, data: {Id: 5}});
    expect(FakeRequest.last.body).toBe('"picture"');

    const controller = new AbortController();
    const failure = apiFetch({data, signal: controller.signal}).catch(error => error);
    await jest.advanceTimersByTimeAsync(1);
    controller.abort();
    expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
    expect(FakeRequest.last.abort).toHaveBeenCalled();
  });

  it.each([
    {name: 'an upload', data},
    {name: 'a long wait', data: {url: 'a', timeLimit: 600_000}},
  ])('$name outlasts the minute of silence that an iPhone grants', async ({data: request}) => {
    const phone = jest.replaceProperty(appInfo, 'system', 'ios');
    const call = apiFetch({data: request});
    await jest.advanceTimersByTimeAsync(1);
    expect(FakeRequest.last.timeout).toBeGreaterThan(600_000);
    Object.assign(FakeRequest.last, {status: 200, responseText: '[1]'}).onload();
    expect(await call).toEqual({status: 200, data: [1]});
    phone.restore();
  });
});

it('has no answer without a network, behind a hotspot, after a cancel, or when it breaks off', async () => {
  const brokenOff = {status: 200, text: () => Promise.reject(new Error('reset'))};
  network.mockRejectedValueOnce(new TypeError('Failed to fetch'));
  network.mockResolvedValueOnce(brokenOff as unknown as Response);
  for (const error of [await getFailure(), await getFailure()]) {
    expect(error).toBeInstanceOf(errors.ApiConnectionError);
    expect(error.message).toBe('Problem with network connection.');
    expect(error.response).toEqual({status: undefined, isNetworkError: true, data: undefined});
  }
  network.mockResolvedValueOnce(answer(200, '<html>Please sign in to this hotspot</html>'));
  expect(await getFailure()).toBeInstanceOf(errors.ApiConnectionError);

  const controller = new AbortController();
  network.mockReturnValueOnce(new Promise(() => undefined));
  const failure = apiFetch({data: {url: 'a'}, signal: controller.signal}).catch(error => error);
  await new Promise(resolve => setTimeout(resolve, 5));
  controller.abort();
  expect(await failure).toBeInstanceOf(errors.ApiConnectionError);
  expect(sent(3).signal?.aborted).toBe(true);
});

it.each([
  '< 5 mm, all good <3',
  '<startDateTime>05.03.2025 12:30</startDateTime>: we are away for an hour',
])('"%s" is a text, not a web page', async text => {
  network.mockResolvedValueOnce(answer(200, text));
  expect(await apiFetch({data: {url: 'a'}})).toEqual({status: 200, data: text});
});
