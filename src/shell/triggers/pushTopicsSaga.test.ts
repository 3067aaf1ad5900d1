import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {
  reconnect,
  setOfflineModeRequest,
  setOfflineModeSuccess,
  setOnlineModeSuccess,
  setPushNotificationTopics,
} from '@/core/actions/appActions';
import {logout, tenantLoginSuccess, updateUser} from '@/core/actions/loginActions';
import type {CurrentUser} from '@/core/records/currentUser';
import {rootReducer} from '@/core/store/rootReducer';
import {pushMessages} from '@/platform/pushMessages';
import {pushTopicsSaga} from './pushTopicsSaga';

jest.mock('@/core/permissions/devicePermissions', () => ({
  requestPushNotificationPermissions: async () => undefined,
}));
jest.mock('@/platform/pushMessages', () => ({
  pushMessages: {
    getAddress: async () => mockPhone,
    subscribeToTopic: jest.fn(),
    unsubscribeFromTopic: jest.fn(),
  },
}));

let mockPhone: string;
const mockStored = new Map<string, string>();
jest.mock('@/platform/keyValueStorage', () => ({
  keyValueStorage: {
    read: async (key: string) => mockStored.get(key),
    write: async (key: string, value: string) => void mockStored.set(key, value),
  },
}));

/** What the phone really gets messages of. */
let followed: Set<string>;
let calls: string[];
let isReachable: boolean;

const answer = (change: () => void) => {
  if (!isReachable) {
    throw new Error('No answer');
  }
  change();
};

beforeEach(() => {
  mockPhone = 'phone 1';
  mockStored.set('PUSH_ADDRESS', mockPhone);
  followed = new Set();
  calls = [];
  isReachable = true;
  jest.mocked(pushMessages.subscribeToTopic).mockImplementation(async topic => {
    calls.push(`+${topic}`);
    answer(() => followed.add(topic));
  });
  jest.mocked(pushMessages.unsubscribeFromTopic).mockImplementation(async topic => {
    calls.push(`-${topic}`);
    answer(() => followed.delete(topic));
  });
});

const start = (topics: string[] = []) => {
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: rootReducer,
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  store.dispatch(setPushNotificationTopics(topics));
  saga.run(pushTopicsSaga);
  return {
    ...store,
    signIn: (Id: number, Email: string) => {
      store.dispatch(updateUser({Id, Email} as CurrentUser));
      store.dispatch(
        tenantLoginSuccess({
          type: 'TenantLogin',
          tenantSubdomain: 'acme',
          isAppPrerequisitesRequired: false,
        }),
      );
    },
    goOffline: (isLocked: boolean) => {
      store.dispatch(setOfflineModeRequest({isLocked}));
      store.dispatch(setOfflineModeSuccess({isLocked}));
    },
    stored: () => store.getState().appSettings.pushNotificationTopics,
  };
};

const settle = () => new Promise(resolve => setTimeout(resolve, 5));
const ann = ['YW5u', '11'];
const ben = ['YmVu', '12'];
const sorted = (topics: Iterable<string>) => [...topics].sort();
const inDoubt = (topic: string) => `?${topic}`;

it('follows the signed-in user, in chosen offline mode nobody, and sends only what changed', async () => {
  const store = start(ann);
  store.signIn(11, 'ann');
  store.goOffline(false);
  await settle();
  expect(calls).toEqual([]);

  store.goOffline(true);
  // The app starts again.
  store.signIn(11, 'ann');
  await settle();
  expect(store.stored()).toEqual([]);

  store.dispatch(setOnlineModeSuccess());
  await settle();
  expect([[...followed], store.stored()]).toEqual([ann, ann]);
});

it('the next user of the phone gets no message of the last one', async () => {
  const store = start();
  store.signIn(11, 'ann');
  await settle();
  isReachable = false;
  store.dispatch(logout());
  await settle();
  // Not forgotten, or the phone would follow them for ever.
  expect(store.stored()).toEqual(ann.map(inDoubt));

  store.signIn(12, 'ben');
  await settle();
  expect(new Set(store.stored())).toEqual(new Set([...ann, ...ben].map(inDoubt)));

  isReachable = true;
  calls = [];
  store.dispatch(reconnect());
  await settle();
  expect(calls).toEqual(['+YmVu', '+12', '-YW5u', '-11']);
  expect([[...followed], store.stored()]).toEqual([ben, ben]);
});

it('a topic survives a push service that does late what it was asked', async () => {
  jest.useFakeTimers();
  const store = start();
  store.signIn(11, 'ann');
  await jest.advanceTimersByTimeAsync(5);

  // Without a network it holds back every call, and works them off in order afterwards.
  let network = Promise.resolve();
  let comeBack = () => {};
  const hold = (change: (topic: string) => unknown) => async (topic: string) => {
    network = network.then(() => void change(topic));
    await network;
  };
  jest.mocked(pushMessages.subscribeToTopic).mockImplementation(hold(one => followed.add(one)));
  jest
    .mocked(pushMessages.unsubscribeFromTopic)
    .mockImplementation(hold(one => followed.delete(one)));
  network = new Promise(resolve => {
    comeBack = resolve;
  });
  store.goOffline(true);
  await jest.advanceTimersByTimeAsync(20_000);
  comeBack();
  store.dispatch(setOnlineModeSuccess());
  await jest.advanceTimersByTimeAsync(20_000);
  jest.useRealTimers();
  expect([sorted(followed), sorted(store.stored())]).toEqual([sorted(ann), sorted(ann)]);
});

it('a subscription that failed is tried again after a restart', async () => {
  isReachable = false;
  const store = start();
  store.signIn(11, 'ann');
  await settle();
  isReachable = true;
  start(store.stored()).signIn(11, 'ann');
  await settle();
  expect([...followed]).toEqual(ann);
});

it('a new phone that took the app over from the old one follows its user too', async () => {
  mockPhone = 'phone 2';
  const store = start(ann);
  store.signIn(11, 'ann');
  await settle();
  expect([[...followed], store.stored()]).toEqual([ann, ann]);
  calls = [];
  start(store.stored()).signIn(11, 'ann');
  await settle();
  expect(calls).toEqual([]);
});
