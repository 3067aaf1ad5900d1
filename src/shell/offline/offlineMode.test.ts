import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {delay, put, takeEvery} from 'typed-redux-saga';
import * as app from '@/core/actions/appActions';
import * as login from '@/core/actions/loginActions';
import * as session from '@/core/actions/sessionActions';
import {ProfileDisabledApiError, TenantRequiresMfaApiError} from '@/core/api/apiErrors';
import type {AnswerQueueItem} from '@/core/records/answer';
import {rootReducer} from '@/core/store/rootReducer';
import {showAlert} from '@/platform/alert';
import type {AlertButton} from '@/platform/alert/types';
import {offlineModeNotificationSaga} from './offlineModeNotificationSaga';
import {offlineModeSaga} from './offlineModeSaga';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

type Given = {
  isOpened?: boolean;
  hasWaitingWork?: boolean;
  isRestoring?: boolean;
  isOfflineAvailable?: boolean;
  failure?: Error;
};

/** A signed-in user whose data load at once; an open session never answers. */
const start = ({
  isOpened = false,
  hasWaitingWork = false,
  isRestoring = false,
  isOfflineAvailable = true,
  failure,
}: Given = {}) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const types: string[] = [];
  const store = configureStore({
    preloadedState: {
      ...fresh,
      appSettings: {
        ...fresh.appSettings,
        isLoggedIn: true,
        isInitializingApp: isRestoring,
        offlineMode: {isOffline: true, isLocked: false},
        tenantSettings: {isOfflineAvailable},
      },
      session: {
        ...fresh.session,
        isOpened,
        queues: {
          ...fresh.session.queues,
          formAnswersQueue: hasWaitingWork ? [{} as AnswerQueueItem] : [],
        },
      },
    },
    reducer: (state: typeof fresh = fresh, action: UnknownAction) => {
      types.push(action.type);
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(function* () {
    yield* takeEvery(login.reconnectRequest, function* () {
      yield* delay(0);
      yield* put(
        failure
          ? login.reconnectFailed({isNetworkError: false, error: failure})
          : login.reconnectSuccess({lastUpdate: '', initApp: false}),
      );
    });
    yield* takeEvery(login.disconnectRequest, function* () {
      yield* put(login.disconnectSuccess());
    });
  });
  saga.run(offlineModeSaga);
  saga.run(offlineModeNotificationSaga);
  return {
    ...store,
    mode: () => store.getState().appSettings.offlineMode,
    count: ({type}: {type: string}) => types.filter(one => one === type).length,
  };
};

const settle = () => new Promise(resolve => setTimeout(resolve, 10));
beforeEach(() => jest.clearAllMocks());

it.each([
  ['the network is lost', app.disconnect(), {isOffline: true, isLocked: false}],
  [
    'offline mode is chosen',
    app.setOfflineModeRequest({isLocked: true}),
    {isOffline: true, isLocked: true},
  ],
])('a return to the open session ends when %s', async (_, action, mode) => {
  const store = start({isOpened: true});
  store.dispatch(app.reconnect());
  expect(store.mode().isOffline).toBe(false);
  expect(store.count({type: 'REMOVE_PRIMARY_NOTIFICATION'})).toBe(0);

  store.dispatch(action);
  await settle();
  expect(store.count({type: 'REMOVE_PRIMARY_NOTIFICATION'})).toBe(1);
  // An answer that comes late changes nothing.
  store.dispatch(session.reconnectSessionSuccess());
  await settle();
  expect(store.mode()).toEqual(mode);
  expect(store.count(app.setOnlineModeSuccess)).toBe(0);
});

it('a return that takes long covers the open session for a while, and the next try not at all', async () => {
  jest.useFakeTimers();
  const store = start({isOpened: true});
  const isCovered = () =>
    store.count({type: 'ADD_NOTIFICATION'}) > store.count({type: 'REMOVE_PRIMARY_NOTIFICATION'});
  store.dispatch(app.reconnect());
  expect(isCovered()).toBe(true);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(isCovered()).toBe(false);
  expect(store.count(app.setOnlineModeFailed)).toBe(0);

  store.dispatch(session.reconnectSessionFailed());
  await jest.advanceTimersByTimeAsync(10);
  const told = store.count({type: 'ADD_NOTIFICATION'});
  store.dispatch(app.reconnect());
  expect(store.count({type: 'ADD_NOTIFICATION'})).toBe(told);
  jest.useRealTimers();
});

it('a returning network never covers a call, which its user must be able to leave', () => {
  const store = start({isOpened: true, hasWaitingWork: true});
  store.dispatch(session.joinSessionConference());
  store.dispatch(app.reconnect());
  expect(store.count(app.setOnlineModeRequest)).toBe(1);
  expect(store.count({type: 'ADD_NOTIFICATION'})).toBe(0);
});

it('joins a session that was opened while the account was loaded again', async () => {
  const store = start();
  store.dispatch(app.reconnect());
  expect(store.count(session.reconnectSessionRequest)).toBe(0);
  store.dispatch(session.initSessionSuccess({isOffline: false}));
  await settle();
  expect(store.count(session.reconnectSessionRequest)).toBe(1);
});

it('asks nothing about waiting work where nobody could end offline mode again', async () => {
  const store = start({hasWaitingWork: true, isOfflineAvailable: false});
  store.dispatch(app.reconnect());
  await settle();
  expect(showAlert).not.toHaveBeenCalled();
  expect(store.mode().isOffline).toBe(false);
});

it('asks once for waiting work while the network comes and goes', async () => {
  const store = start({hasWaitingWork: true});
  store.dispatch(app.reconnect());
  store.dispatch(app.disconnect());
  store.dispatch(app.reconnect());
  expect(showAlert).toHaveBeenCalledTimes(1);

  const buttons = jest.mocked(showAlert).mock.calls[0][2] as AlertButton[];
  buttons.find(({text}) => text === 'Sync')?.onPress?.();
  await settle();
  expect(store.mode().isOffline).toBe(false);
  expect(store.count(login.reconnectRequest)).toBe(1);
});

it.each([
  {answer: 'Continue Offline', returns: 0},
  {answer: 'Sync', returns: 1},
])('an old question refuses no call that was just taken: $answer', async ({answer, returns}) => {
  const store = start({hasWaitingWork: true});
  store.dispatch(app.reconnect());
  store.dispatch(app.openPushNotification({type: 'IncomingCall_push', payload: {}}));
  const buttons = jest.mocked(showAlert).mock.calls[0][2] as AlertButton[];
  buttons.find(({text}) => text === answer)?.onPress?.();
  await settle();
  expect(store.mode().isLocked).toBe(false);
  expect(store.count(app.setOnlineModeRequest)).toBe(returns);
});

it.each([
  [new ProfileDisabledApiError(), false],
  [new TenantRequiresMfaApiError(), true],
])('%s while the network comes back: still signed in %s', async (error, isLoggedIn) => {
  const store = start({failure: error});
  store.dispatch(app.reconnect());
  await settle();
  expect(store.getState().appSettings.isLoggedIn).toBe(isLoggedIn);
  expect(jest.mocked(showAlert).mock.calls.map(([, text]) => text)).toEqual(
    isLoggedIn ? [] : [error.message],
  );
});

it('a returning network waits until the stored sign-in is restored', async () => {
  const store = start({isRestoring: true});
  store.dispatch(app.reconnect());
  await settle();
  expect(store.count(login.reconnectRequest)).toBe(0);
  store.dispatch(app.initAppSuccess());
  await settle();
  expect(store.count(login.reconnectRequest)).toBe(1);
});
