import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import * as app from '@/core/actions/appActions';
import {joinedContent} from '@/core/actions/sessionActions';
import {signalR} from '@/core/services';
import {hubRecoverySaga} from './hubRecoverySaga';

jest.mock('@/core/services', () => ({signalR: {onclose: jest.fn(), tellAgain: jest.fn()}}));

/** A store with the saga, in which the hub answers each connect as told. */
const start = () => {
  const hub = {isReachable: false, isSilent: false, isConnected: true, isSessionOpen: false};
  const types: string[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (_: unknown, action: UnknownAction) => {
      types.push(action.type);
      return {
        appSettings: {isConnected: hub.isConnected},
        session: {isOpened: hub.isSessionOpen},
      };
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(hubRecoverySaga);
  const connects = () => types.filter(type => type === app.signalRConnectRequest.type).length;
  const pass = async (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) {
      const before = connects();
      await jest.advanceTimersByTimeAsync(1000);
      if (connects() > before && !hub.isSilent) {
        const {isReachable} = hub;
        store.dispatch(
          isReachable
            ? app.signalRConnectSuccess()
            : app.signalRConnectFailed({error: new Error()}),
        );
      }
    }
  };
  const loseConnection = async () => {
    jest.mocked(signalR.onclose).mock.calls.at(-1)?.[0]();
    await jest.advanceTimersByTimeAsync(0);
  };
  store.dispatch(app.signalRConnectSuccess());
  types.length = 0;
  return {hub, types, connects, pass, loseConnection, dispatch: store.dispatch};
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('connects again with growing pauses, then the open session is joined again', async () => {
  const {hub, types, connects, pass, loseConnection} = start();
  await loseConnection();
  expect(types).toEqual([app.signalRDisconnectSuccess.type]);
  await pass(36); // after 5, 15 and 35 s
  expect(connects()).toBe(3);
  hub.isReachable = true;
  await pass(40);
  expect(types.slice(-2)).toEqual([app.signalRConnectSuccess.type, app.signalRReconnected.type]);
  await pass(300);
  expect(connects()).toBe(4);

  await loseConnection();
  await pass(5);
  expect(connects()).toBe(5);
});

it('connects again at once over another network', async () => {
  const {hub, types, pass, dispatch} = start();
  hub.isReachable = true;
  dispatch(app.changeNetwork());
  await pass(1);
  expect(types.slice(1)).toEqual([
    app.signalRDisconnectSuccess.type,
    app.signalRConnectRequest.type,
    app.signalRConnectSuccess.type,
    app.signalRReconnected.type,
  ]);
});

it('waits neither for ever nor for a network that was left meanwhile', async () => {
  const {hub, connects, pass, dispatch} = start();
  hub.isSilent = true;
  dispatch(app.changeNetwork());
  await pass(3);
  expect(connects()).toBe(1);
  dispatch(app.changeNetwork());
  await pass(3);
  expect(connects()).toBe(2);
  await pass(130);
  expect(connects()).toBe(3);
});

it('leaves the hub alone without a network, and after a disconnect on purpose', async () => {
  const {hub, connects, pass, loseConnection, dispatch} = start();
  hub.isConnected = false;
  await loseConnection();
  await pass(300);
  expect(connects()).toBe(0);

  hub.isConnected = true;
  dispatch(app.signalRDisconnectRequest());
  await pass(300);
  expect(connects()).toBe(0);
});

it('tells the others what they missed once the open session has joined the new connection', () => {
  const {hub, dispatch} = start();
  const {tellAgain} = signalR;
  jest.mocked(tellAgain).mockClear();
  hub.isSessionOpen = true;
  dispatch(app.signalRReconnected());
  expect(tellAgain).not.toHaveBeenCalled();
  dispatch(joinedContent());
  expect(tellAgain).toHaveBeenCalledTimes(1);
  hub.isSessionOpen = false;
  dispatch(app.signalRReconnected());
  expect(tellAgain).toHaveBeenCalledTimes(2);
});
