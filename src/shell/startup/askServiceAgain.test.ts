import {configureStore} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import createSagaMiddleware from 'redux-saga';
import {
  disconnect,
  initAppSuccess,
  initConnectionMode,
  pingConnectionFailed,
  reconnect,
  setOfflineModeRequest,
  setOnlineModeFailed,
  setOnlineModeRequest,
} from '@/core/actions/appActions';
import {apiFetch} from '@/core/api/apiFetch';
import {rootReducer} from '@/core/store/rootReducer';
import {askServiceAgainSaga} from './askServiceAgainSaga';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

let comeToFront = () => {};
jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
  comeToFront = () => listener('active');
  return {remove: () => undefined} as ReturnType<typeof AppState.addEventListener>;
});

const start = () => {
  const saga = createSagaMiddleware();
  let returns = 0;
  let requests = 0;
  const store = configureStore({
    reducer: (state: ReturnType<typeof rootReducer> | undefined, action) => {
      returns += Number(reconnect.match(action));
      requests += Number(setOnlineModeRequest.match(action));
      return rootReducer(state, action);
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(askServiceAgainSaga);
  return {dispatch: store.dispatch, returns: () => returns, requests: () => requests};
};

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
const answers = jest.mocked(apiFetch);
const failedPing = pingConnectionFailed({request: undefined, error: new Error()});

beforeEach(() => {
  jest.useFakeTimers();
  answers.mockReset().mockRejectedValue(new Error('No answer'));
});
afterEach(() => jest.useRealTimers());

it('asks with growing pauses, and at once when the user comes back to the app', async () => {
  const {dispatch, returns} = start();
  dispatch(failedPing);
  dispatch(initConnectionMode({isOfflineMode: true}));
  await pass(60);
  expect(answers).toHaveBeenCalledTimes(3);

  answers.mockResolvedValue({status: 200, data: ''});
  comeToFront();
  await pass(0);
  expect(returns()).toBe(1);

  // A service that answers and still lets nobody in gets longer and longer pauses.
  dispatch(setOnlineModeFailed());
  await pass(30);
  expect(returns()).toBe(1);
  await pass(60);
  expect(returns()).toBe(2);
});

it('brings nobody back who has stayed online', async () => {
  answers.mockResolvedValue({status: 200, data: ''});
  const {dispatch, returns} = start();
  dispatch(failedPing);
  await pass(600);
  expect(returns()).toBe(0);
});

it('leaves a lost network to those who watch it', async () => {
  const {dispatch} = start();
  dispatch(failedPing);
  dispatch(initAppSuccess());
  dispatch(disconnect());
  dispatch(setOnlineModeFailed());
  // It was on its way when the network went.
  dispatch(failedPing);
  await pass(600);
  expect(answers).not.toHaveBeenCalled();
});

it('brings back a user who chose offline mode only once they have asked to return', async () => {
  answers.mockResolvedValue({status: 200, data: ''});
  const {dispatch, returns, requests} = start();
  dispatch(reconnect());
  // The choice has ended a return that was under way.
  dispatch(setOnlineModeRequest());
  dispatch(setOfflineModeRequest({isLocked: true}));
  dispatch(setOnlineModeFailed());
  await pass(600);
  expect([returns(), requests()]).toEqual([2, 1]);

  dispatch(setOnlineModeRequest());
  dispatch(setOnlineModeFailed());
  await pass(600);
  expect(requests()).toBe(3);
});
