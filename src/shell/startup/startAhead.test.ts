import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {spawn} from 'typed-redux-saga';
import {
  identifyAppRequest,
  identifyAppSuccess,
  setLockedOfflineMode,
  setTenantSubdomain,
} from '@/core/actions/appActions';
import {
  getUserFailed,
  getUserRequest,
  getUserSuccess,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';
import {forgetReadAhead} from '@/core/api/readAhead';
import {watchRequest} from '@/core/api/requestWatcher';
import {authService, signalR} from '@/core/services';
import {rootReducer} from '@/core/store/rootReducer';
import {appConfigSaga} from './appConfigSaga';

jest.mock('@/platform/secureStorage', () => ({
  secureStorage: {read: async () => null, write: async () => {}, remove: async () => {}},
}));

const connectAhead = jest.spyOn(signalR, 'connectAhead').mockReturnValue();
let paths: string[];
let statuses: Record<string, number>;

beforeEach(() => {
  paths = [];
  statuses = {};
  connectAhead.mockClear();
  forgetReadAhead();
  global.fetch = (async (address: string, {method}: RequestInit) => {
    const {pathname} = new URL(address);
    paths.push(`${method} ${pathname}`);
    const status = statuses[pathname] ?? 200;
    if (status === 0) {
      throw new TypeError('Network request failed');
    }
    return {status, text: async () => '{"Id":7}'} as Response;
  }) as typeof fetch;
});

const settle = () => new Promise(resolve => setTimeout(resolve, 20));

const signedIn = [
  tenantLoginSuccess({
    type: 'TenantLogin',
    tenantSubdomain: 'acme',
    isAppPrerequisitesRequired: false,
  }),
  setTenantSubdomain('acme'),
];

const start = async (before: UnknownAction[], hasWaitingWork = false) => {
  const saga = createSagaMiddleware();
  const fresh = rootReducer(undefined, {type: 'START'});
  const types: string[] = [];
  const store = configureStore({
    reducer: (state: typeof fresh = fresh, action) => {
      types.push(action.type);
      return rootReducer(state, action);
    },
    preloadedState: hasWaitingWork
      ? {
          ...fresh,
          appSettings: {...fresh.appSettings, tenantSettings: {isOfflineAvailable: true}},
          session: {
            ...fresh.session,
            queues: {...fresh.session.queues, formAnswersQueue: [{} as never]},
          },
        }
      : fresh,
    middleware: getDefault =>
      getDefault({thunk: false, serializableCheck: false, immutableCheck: false}).concat(saga),
  });
  before.forEach(store.dispatch);
  saga.run(function* () {
    yield* spawn(watchRequest);
    yield* spawn(appConfigSaga);
  });
  store.dispatch(identifyAppRequest());
  await settle();
  expect(types.at(-1)).toBe(identifyAppSuccess.type);
  return {...store, types};
};

it('reads what a signed-in start needs side by side, and nothing twice', async () => {
  const {dispatch, types} = await start(signedIn);
  expect(paths.length).toBeGreaterThan(5);
  expect(paths.every(path => path.startsWith('GET '))).toBe(true);
  expect(connectAhead).toHaveBeenCalledWith('acme');

  dispatch(getUserRequest());
  await settle();
  expect(types.at(-1)).toBe(getUserSuccess.type);
  const countUserReads = () => paths.filter(path => path === 'GET /api/account/me').length;
  expect(countUserReads()).toBe(1);
  dispatch(getUserRequest());
  await settle();
  expect(countUserReads()).toBe(2);
});

it.each([
  {name: 'nobody is signed in', before: []},
  {name: 'the user chose offline mode', before: [...signedIn, setLockedOfflineMode()]},
  {name: 'work waits', before: signedIn, hasWaitingWork: true},
])('only asks whether the service is there when $name', async ({before, hasWaitingWork}) => {
  await start(before, hasWaitingWork);
  expect(paths).toEqual(['GET /api/account/pingApi']);
  expect(connectAhead).not.toHaveBeenCalled();
});

it.each([
  {name: 'a refusal stands', status: 500, type: getUserFailed.type, reads: 1},
  {name: 'a lost answer is asked for again', status: 0, type: getUserSuccess.type, reads: 2},
])('$name', async ({status, type, reads}) => {
  statuses['/api/account/me'] = status;
  const {dispatch, types} = await start(signedIn);
  statuses = {};
  dispatch(getUserRequest());
  await settle();
  expect(types.at(-1)).toBe(type);
  expect(paths.filter(path => path === 'GET /api/account/me')).toHaveLength(reads);
});

it('the next user gets no answer that was meant for the last one', async () => {
  const {dispatch} = await start(signedIn);
  await authService.logout();
  dispatch(getUserRequest());
  await settle();
  expect(paths.filter(path => path === 'GET /api/account/me')).toHaveLength(2);
});
