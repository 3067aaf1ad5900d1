import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {put, spawn, takeEvery} from 'typed-redux-saga';
import {keepUnsentMessage, unsentMessagesSelector} from '@/chat/input/unsentMessages';
import * as app from '@/core/actions/appActions';
import * as login from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {watchRequest} from '@/core/api/requestWatcher';
import {authService} from '@/core/services';
import {rootReducer} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import {forgetPictures} from '@/platform/image';
import {loginSaga} from '../loginSaga';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));
jest.mock('@/platform/image', () => ({forgetPictures: jest.fn()}));
jest.mock('@/platform/links', () => ({links: {}}));
jest.mock('@/platform/remoteConfig', () => ({remoteConfig: {}}));
function mockMemory() {
  const texts = new Map<string, string>();
  return {
    read: async (key: string) => texts.get(key) ?? null,
    write: async (key: string, text: string) => void texts.set(key, text),
    remove: async (key: string) => void texts.delete(key),
  };
}
jest.mock('@/platform/secureStorage', () => ({secureStorage: mockMemory()}));
jest.mock('@/platform/keyValueStorage', () => ({keyValueStorage: mockMemory()}));

type Answer = {status: number; body?: unknown};

/** What the service answers; everything else goes well. 0 is no answer. */
let answers: Record<string, Answer | Promise<Answer>>;
let hub: 'open' | 'refusing' | 'silent';

function* hubSaga() {
  yield* takeEvery(app.signalRConnectRequest, function* () {
    yield* put(
      hub === 'open'
        ? app.signalRConnectSuccess()
        : app.signalRConnectFailed({error: new Error('hub')}),
    );
  });
  yield* takeEvery(app.signalRDisconnectRequest, function* () {
    if (hub !== 'silent') {
      yield* put(app.signalRDisconnectSuccess());
    }
  });
}
const bodies: Record<string, unknown> = {
  '/api/account/me': {Id: 7, Name: 'Nora Field'},
  '/api/permissions/tenant': {Permissions: []},
  '/api/policies/needsUpdate': false,
  '/tenant-service/api/tenantStorages': [],
};

const fetchAnswer = async (address: string) => {
  const {pathname} = new URL(address);
  const {status, body = bodies[pathname] ?? {}} = (await answers[pathname]) ?? {status: 200};
  if (status === 0) {
    throw new TypeError('Network request failed');
  }
  return {status, text: async () => JSON.stringify(body)} as Response;
};

const start = (startedAs: UnknownAction[] = [], isOpened = false) => {
  const actions: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const fresh = rootReducer(undefined, {type: 'START'});
  const store = configureStore({
    preloadedState: {...fresh, session: {...fresh.session, isOpened}},
    reducer: (state: typeof fresh = fresh, action) => {
      actions.push(action);
      return rootReducer(state, action);
    },
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}).concat(saga),
  });
  startedAs.forEach(store.dispatch);
  saga.run(function* () {
    yield* spawn(watchRequest);
    yield* spawn(loginSaga);
    yield* spawn(hubSaga);
  });
  return {
    ...store,
    settings: () => store.getState().appSettings,
    count: ({type}: {type: string}) => actions.filter(action => action.type === type).length,
    last: <Found extends UnknownAction>({match}: {match: (action: unknown) => action is Found}) =>
      actions.filter(match).at(-1),
  };
};

const settle = () => new Promise(resolve => setTimeout(resolve, 30));
const pick = (tenantSubdomain: string) =>
  login.tenantLoginRequest({type: login.TenantLoginType.TenantLogin, tenantSubdomain});
const restore = login.tenantLoginRequest({type: 'RestoreTenantLogin', tenantSubdomain: null});
const signedInBefore = [
  login.tenantLoginSuccess({
    type: 'TenantLogin',
    tenantSubdomain: 'acme',
    isAppPrerequisitesRequired: false,
  }),
  app.setTenantSubdomain('acme'),
  login.reconnectSuccess({lastUpdate: '2026-12-31T10:00:00.000Z', initApp: true}),
];

const forgetSignIn = jest.spyOn(authService, 'logout');

beforeEach(() => {
  jest.clearAllMocks();
  answers = {};
  hub = 'open';
  global.fetch = fetchAnswer as typeof fetch;
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});

it('signs in to one tenant at a time and drops every other request', async () => {
  const store = start();
  store.dispatch(pick('acme'));
  store.dispatch(pick('other'));
  expect(store.getState().login.isProcessing).toBe(true);
  await settle();
  store.dispatch(pick('other'));
  await settle();
  expect(store.settings()).toMatchObject({tenantSubdomain: 'acme', isLoggedIn: true});
  expect(store.getState().currentUser?.Name).toBe('Nora Field');
  expect(store.getState().login.isProcessing).toBe(false);
  expect(store.count(login.tenantLoginSuccess)).toBe(1);

  store.dispatch(login.switchTenant({tenantSubdomain: 'other'}));
  await settle();
  expect(store.settings()).toMatchObject({tenantSubdomain: 'other', isLoggedIn: true});
  expect(forgetSignIn).not.toHaveBeenCalled();
});

it('over a line that brings nothing a change of the tenant leaves everything as it is', async () => {
  const store = start(signedInBefore);
  answers['/api/account/pingApi'] = {status: 0};
  store.dispatch(login.switchTenant({tenantSubdomain: 'other'}));
  expect(store.getState().login.isProcessing).toBe(true);
  await settle();
  expect(store.getState().login.isProcessing).toBe(false);
  expect(store.settings()).toMatchObject({tenantSubdomain: 'acme', isLoggedIn: true});
  expect(store.count(addNotification)).toBe(1);
});

it.each([
  {line: 'good', left: []},
  {line: 'dead', left: ['Half a word']},
])('what waits is given up with its tenant, over a $line line', async ({line, left}) => {
  const store = start(signedInBefore);
  const recording = {path: '1.aac', duration: 900};
  store.dispatch(keepUnsentMessage({id: 1, place: '7', text: 'Half a word', recording}));
  answers['/api/account/pingApi'] = {status: line === 'good' ? 200 : 0};
  store.dispatch(login.switchTenant({tenantSubdomain: 'other'}));
  await settle();
  store.dispatch(login.switchTenant({tenantSubdomain: 'acme'}));
  await settle();
  expect(unsentMessagesSelector(store.getState()).map(({text}) => text)).toEqual(left);
});

it('a log-out ends a login that is still running', async () => {
  const store = start();
  let answerLate = (_: Answer) => {};
  answers['/api/permissions/tenant'] = new Promise(resolve => {
    answerLate = resolve;
  });
  store.dispatch(pick('acme'));
  await settle();
  store.dispatch(login.logout());
  answerLate({status: 200});
  await settle();
  expect(store.settings()).toMatchObject({
    isLoggedIn: false,
    isInitializingApp: false,
    lastAuthInfoUpdate: null,
  });
  expect(store.getState().login.isProcessing).toBe(false);
  expect(store.count(login.tenantLoginSuccess) + store.count(login.tenantLoginFailed)).toBe(0);

  answers = {};
  store.dispatch(pick('other'));
  await settle();
  expect(store.settings()).toMatchObject({tenantSubdomain: 'other', isLoggedIn: true});
});

it.each([
  {name: 'no answer', status: 0, message: 'Problem with network connection.'},
  {name: 'not in this tenant', status: 403, message: /restricted/},
  {name: 'two-factor', status: 403, body: 'TenantRequiresMfa', message: /Two-factor/, choices: 2},
  {name: 'service in trouble', status: 500, message: 'Something went wrong. Please try later'},
])('a failed login says why: $name', async ({status, body = '', message, choices = 0}) => {
  const store = start();
  answers['/api/account/me'] = {status, body};
  store.dispatch(pick('acme'));
  await settle();
  expect(store.settings()).toMatchObject({isLoggedIn: false, isInitializingApp: false});
  const [title, text, buttons = []] = jest.mocked(showAlert).mock.calls[0];
  expect([title, buttons.length]).toEqual(['Sign in', choices]);
  expect(text).toMatch(message);
  // Nobody looks further once the tenant has refused the user.
  expect(store.count(login.reconnectRequest)).toBe(0);
});

it.each([
  {failing: ['/api/permissions/tenant', '/api/config/getvideobridgeconfig'], path: 'permissions'},
  {failing: ['/tenant-service/api/config/acme', '/api/config/getvideobridgeconfig'], path: 'getv'},
  {failing: ['/tenant-service/api/tenantStorages'], path: 'tenantStorages'},
])('of several failed loads $path is reported', async ({failing, path}) => {
  const store = start([...signedInBefore, app.reconnect()]);
  hub = 'refusing';
  for (const url of failing) {
    answers[url] = {status: 500, body: url};
  }
  store.dispatch(login.reconnectRequest({initApp: false}));
  await settle();
  const failure = store.last(login.reconnectFailed)?.payload;
  expect(failure?.error.message).toContain(path);
  expect(failure).toMatchObject({isNetworkError: false, isSignInRefused: false});
  expect(store.count(app.signalRDisconnectRequest)).toBe(1);
});

it.each([
  {name: 'the service is in trouble', status: 500, isLoggedIn: true},
  {name: 'no answer comes', status: 0, isLoggedIn: true},
  {name: 'a gateway is too busy', status: 429, isLoggedIn: true},
  {name: 'the sign-in is refused', status: 401, isLoggedIn: false},
  {name: 'the tenant shuts the user out', status: 403, isLoggedIn: false},
  {name: 'a filter on the way blocks it', status: 403, body: '<!DOCTYPE html>', isLoggedIn: true},
  {name: 'he may not read all', path: '/api/permissions/tenant', status: 403, isLoggedIn: true},
])('a start when $name stays signed in: $isLoggedIn', async ({isLoggedIn, path, ...answer}) => {
  const store = start(signedInBefore);
  answers[path ?? '/api/account/me'] = answer;
  store.dispatch(restore);
  await settle();
  expect(store.settings().isLoggedIn).toBe(isLoggedIn);
  expect(store.settings().offlineMode.isOffline).toBe(isLoggedIn);
});

it('a sign-in that is refused while the app runs leads to the sign-in, and says why', async () => {
  const store = start(signedInBefore);
  answers['/api/permissions/tenant'] = {status: 401};
  store.dispatch(login.getUserTenantPermissionsLevelRequest());
  await settle();
  expect(store.settings()).toMatchObject({isLoggedIn: false, isInitializingApp: false});
  expect(jest.mocked(showAlert).mock.calls).toEqual([
    ['Sign in', expect.stringMatching(/expired/)],
  ]);
});

it('a start whose calls are swallowed by the network goes on with the stored data', async () => {
  jest.useFakeTimers();
  const store = start(signedInBefore);
  answers['/api/account/me'] = new Promise(() => undefined);
  store.dispatch(restore);
  await jest.advanceTimersByTimeAsync(30_000);
  jest.useRealTimers();
  expect(store.settings()).toMatchObject({isLoggedIn: true, isInitializingApp: false});
  expect(store.settings().offlineMode.isOffline).toBe(true);
});

it('a log-out forgets the user although the session and the hub do not answer', async () => {
  jest.useFakeTimers();
  const store = start(signedInBefore, true);
  hub = 'silent';
  store.dispatch(login.logout());
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect(store.settings()).toMatchObject({tenantSubdomain: null, isInitializingApp: false});
  expect(store.getState().currentUser).toBeNull();
  expect(forgetSignIn).toHaveBeenCalled();
  expect(forgetPictures).toHaveBeenCalled();
});
