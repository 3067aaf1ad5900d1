import {ApiConnectionError} from '@/core/api/apiErrors';
import {ConfigService} from '@/core/config/ConfigService';
import {ConfigStorage} from '@/core/config/ConfigStorage';
import {CacheStorageDecorator} from '@/core/storage/CacheStorageDecorator';
import {JsonStorage} from '@/core/storage/JsonStorage';
import {crashReports} from '@/platform/crashReports';
import {identityClient} from '@/platform/identityClient';
import {AuthCanceledError} from './AuthCanceledError';
import {AuthService} from './AuthService';
import {IdentityStorage} from './IdentityStorage';

jest.mock('@/platform/identityClient', () => ({
  identityClient: {authorize: jest.fn(), refresh: jest.fn(), endSession: jest.fn()},
}));

const {authorize, refresh, endSession} = jest.mocked(identityClient);

const createTokens = (name: string, lifetime = 3_600_000) => ({
  accessToken: `access-${name}`,
  accessTokenExpirationDate: new Date(Date.now() + lifetime).toISOString(),
  refreshToken: `refresh-${name}`,
  idToken: `id-${name}`,
});

const refused = (details = {}) => Object.assign(new Error('refused'), details);

const createPhone = () => {
  const texts = new Map<string, string>();
  const store = new JsonStorage({
    read: async key => texts.get(key) ?? null,
    write: async (key, text) => void texts.set(key, text),
    remove: async key => void texts.delete(key),
  });
  const start = () =>
    new AuthService(
      new ConfigService(new ConfigStorage(store)),
      new IdentityStorage(new CacheStorageDecorator(store)),
    );
  return {texts, start, auth: start()};
};

/** Signed in by "first", whose token lasts for the given time. */
const signIn = async (lifetime?: number) => {
  const phone = createPhone();
  authorize.mockResolvedValueOnce(createTokens('first', lifetime));
  await phone.auth.login('acme');
  return phone;
};

beforeEach(() => {
  jest.useFakeTimers({now: 1_800_000_000_000});
  jest.resetAllMocks();
});
afterEach(() => jest.useRealTimers());

it('signs in for a tenant and is still signed in after a restart', async () => {
  const {start} = await signIn();
  expect(authorize).toHaveBeenCalledWith(
    expect.objectContaining({
      clientId: 'quillora_mobile',
      scopes: ['quillora_api', 'offline_access', 'openid', 'profile'],
      additionalParameters: {subdomain: 'acme', isAuthConfirmationRequired: 'true'},
    }),
  );
  expect(await start().getAccessToken()).toBe('access-first');
  expect(refresh).not.toHaveBeenCalled();
});

it.each([
  {code: 'authentication_failed', isCanceled: true},
  {code: 'authentication_error', isCanceled: true},
  {code: 'invalid_client', isCanceled: false},
])('a sign-in that ends with $code is no alert: $isCanceled', async ({code, isCanceled}) => {
  const {auth} = await signIn();
  const failure = refused({code});
  authorize.mockRejectedValueOnce(failure);
  const error = await auth.login().catch(thrown => thrown);
  expect(error instanceof AuthCanceledError).toBe(isCanceled);
  expect(isCanceled || error === failure).toBe(true);
  expect(await auth.getAccessToken()).toBe('access-first');
});

it('a token counts as expired 10 s early, and one refresh serves all who ask', async () => {
  const {auth, start} = await signIn(9_000);
  refresh.mockResolvedValueOnce({...createTokens('second'), refreshToken: undefined});
  const tokens = await Promise.all([
    auth.getAccessToken(),
    auth.getAccessToken(),
    auth.refreshAccessToken(),
  ]);
  expect(tokens).toEqual(['access-second', 'access-second', 'access-second']);
  jest.advanceTimersByTime(14_000);
  expect(await auth.refreshAccessToken()).toBe('access-second');
  expect(refresh).toHaveBeenCalledTimes(1);

  // An answer without a new refresh token leaves the old one good.
  refresh.mockResolvedValueOnce(createTokens('third'));
  expect(await start().refreshAccessToken()).toBe('access-third');
  expect(refresh).toHaveBeenLastCalledWith(expect.anything(), 'refresh-first');
});

it('a refused refresh is not asked again for 15 s', async () => {
  const {auth} = await signIn();
  refresh.mockRejectedValueOnce(refused({code: 'invalid_grant'}));
  expect(await auth.refreshAccessToken()).toBeNull();
  expect(await auth.refreshAccessToken()).toBeNull();
  jest.advanceTimersByTime(15_000);
  refresh.mockResolvedValueOnce(createTokens('second'));
  expect(await auth.refreshAccessToken()).toBe('access-second');
});

it.each([
  {name: 'no answer', details: {}},
  {name: 'trouble at the identity server', details: {code: 'server_error'}},
  {name: "a gateway's error", details: {code: 'Service Unavailable'}},
])('a refresh that got $name is a network error, and the next one is tried', async ({details}) => {
  const {auth} = await signIn(0);
  refresh.mockRejectedValueOnce(refused(details));
  const failures = [auth.getAccessToken(), auth.getAccessToken()];
  for (const failure of failures) {
    await expect(failure).rejects.toThrow(ApiConnectionError);
  }
  refresh.mockResolvedValueOnce(createTokens('second'));
  expect(await auth.getAccessToken()).toBe('access-second');
  expect(refresh).toHaveBeenCalledTimes(2);
});

it('a locked phone that stores nothing does not end the sign-in', async () => {
  const {auth, texts} = await signIn(0);
  jest.spyOn(texts, 'set').mockImplementationOnce(() => {
    throw new Error('locked');
  });
  refresh.mockResolvedValueOnce(createTokens('second'));
  expect(await auth.getAccessToken()).toBe('access-second');
  expect(await auth.getAccessToken()).toBe('access-second');
  expect(refresh).toHaveBeenCalledTimes(1);
});

it('a refresh that ends after the log-out signs nobody in', async () => {
  const {auth, start} = await signIn(0);
  let answer = (_: ReturnType<typeof createTokens>) => {};
  refresh.mockReturnValueOnce(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  await auth.setTenantSubdomain('acme');
  const lateToken = auth.getAccessToken();
  await jest.advanceTimersByTimeAsync(1);
  await auth.logout();
  answer(createTokens('second'));
  expect(await lateToken).toBeNull();
  for (const service of [auth, start()]) {
    expect(await service.getAccessToken()).toBeNull();
    expect(await service.getTenantSubdomain()).toBeNull();
  }
});

it('a phone that can store nothing more still forgets the sign-in', async () => {
  const {auth, texts, start} = await signIn();
  jest.spyOn(texts, 'set').mockImplementation(() => {
    throw new Error('no key');
  });
  await expect(auth.logout()).rejects.toThrow('no key');
  expect(await start().getAccessToken()).toBeNull();
});

it('the next user never gets the token of the last refresh', async () => {
  const {auth} = await signIn();
  refresh.mockResolvedValueOnce(createTokens('second'));
  await auth.refreshAccessToken();
  authorize.mockResolvedValueOnce(createTokens('other'));
  await auth.login();
  refresh.mockResolvedValueOnce(createTokens('other-new'));
  expect(await auth.refreshAccessToken()).toBe('access-other-new');
  expect(refresh).toHaveBeenLastCalledWith(expect.anything(), 'refresh-other');
});

it('ends the session at the identity server, whose failure stops nothing', async () => {
  const {auth} = await signIn();
  endSession.mockRejectedValueOnce(refused({code: 'offline'}));
  await auth.logoutFromIdentityServer();
  expect(endSession).toHaveBeenCalledWith(
    expect.anything(),
    'id-first',
    'com.vorlan.react.identityserver://logout',
  );
  expect(await auth.getAccessToken()).toBe('access-first');
  const lines = jest.mocked(crashReports.log).mock.calls.flat();
  expect(lines).toEqual(['AuthService. Filed to logout (offline): refused']);
});

it('a stored sign-in that is broken asks for a new one', async () => {
  const {texts, start} = await signIn();
  texts.set('ACCESS_TOKEN', '{"accessToken":');
  expect(await start().getAccessToken()).toBeNull();
});

it('after a log-out that the user chose, the next sign-in asks who it is', async () => {
  const {auth, start} = await signIn();
  const prompt = () => authorize.mock.lastCall?.[0].additionalParameters?.prompt;
  await auth.logout({isForced: true});
  authorize.mockResolvedValueOnce(createTokens('second'));
  await auth.login();
  expect(prompt()).toBeUndefined();

  await auth.logout();
  authorize.mockRejectedValueOnce(refused({code: 'authentication_failed'}));
  await start()
    .login('acme')
    .catch(() => undefined);
  expect(prompt()).toBe('login');
  authorize.mockResolvedValue(createTokens('third'));
  // An invitation that the last user was sent must not bring that account back either.
  await start().loginWithInvite('acme', 'token');
  expect(prompt()).toBe('login');
  await start().login();
  expect(prompt()).toBeUndefined();
});
