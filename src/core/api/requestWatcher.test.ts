import {configureStore, createAction, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {getUserFailed, getUserRequest, getUserSuccess, logout} from '@/core/actions/loginActions';
import {crashReports} from '@/platform/crashReports';
import {watchRequest} from './requestWatcher';

jest.mock('./requestTable', () => ({
  requestTable: {
    getUserRequest: () => ({url: 'user'}),
    getPageRequest: ({id}: {id: string}) => ({url: `pages/${id}`}),
    updateDetailsRequest: ({id}: {id: string}) => ({url: `details/${id}`}),
  },
}));

const getPage = createAction<{id: string} | undefined>('GET_PAGE_REQUEST');

const updateDetails = createAction<{id: string}>('UPDATE_DETAILS_REQUEST');

/** Runs the watcher in a store that notes every action. */
const startWatcher = () => {
  const actions: UnknownAction[] = [];
  const saga = createSagaMiddleware();
  const store = configureStore({
    reducer: (_state: null | undefined, action) => {
      actions.push(action);
      if (getUserSuccess.match(action) && String(action.payload.response.data) === 'no list') {
        throw new TypeError('No list');
      }
      return null;
    },
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(watchRequest);
  actions.length = 0;
  return {actions, dispatch: store.dispatch, types: () => actions.map(({type}) => type)};
};

const settle = () => new Promise(resolve => setTimeout(resolve, 30));

const answer = (status: number, body: string) => ({status, text: async () => body}) as Response;
const network = jest.fn<Promise<Response>, [string]>();

beforeEach(() => {
  jest.resetAllMocks();
  global.fetch = network as unknown as typeof fetch;
});

it.each([
  {status: 200, body: '{"Id":7}', types: [getUserSuccess.type], lines: []},
  {status: 404, body: '{}', types: [getUserFailed.type], lines: []},
  {
    status: 500,
    body: '{"Error":1}',
    types: ['[APP]APP_ERROR', getUserFailed.type],
    lines: ['GET_USER_REQUEST: {"status":500,"isNetworkError":false,"data":{"Error":1}}'],
  },
])('a $status is answered by $types', async ({status, body, types, lines}) => {
  network.mockResolvedValueOnce(answer(status, body));
  const watcher = startWatcher();
  watcher.dispatch(getUserRequest());
  await settle();
  expect(watcher.types()).toEqual([getUserRequest.type, ...types]);
  expect(watcher.actions.at(-1)?.payload).toMatchObject({
    request: undefined,
    response: {status, data: JSON.parse(body)},
  });
  expect(jest.mocked(crashReports.log).mock.calls.flat()).toEqual(lines);
});

it.each([getUserRequest(), getPage({id: '5'}), updateDetails({id: '5'})])(
  'tells nothing of a user who has signed out meanwhile: $type',
  async request => {
    network.mockImplementation(async () => {
      await new Promise(resolve => setTimeout(resolve, 10));
      return answer(200, '{"Id":7}');
    });
    const watcher = startWatcher();
    watcher.dispatch(request);
    watcher.dispatch(logout());
    watcher.dispatch(resetAppData());
    await settle();
    const failed = request.type.replace('REQUEST', 'FAILED');
    expect(watcher.types()).toEqual([request.type, logout.type, failed, resetAppData.type]);
  },
);

it('each answer names its request, in the order in which the answers come', async () => {
  network.mockImplementation(async address => {
    const id = address.split('/').at(-1);
    await new Promise(resolve => setTimeout(resolve, id === 'slow' ? 10 : 0));
    return answer(200, `"${id}"`);
  });
  const watcher = startWatcher();
  watcher.dispatch(getPage({id: 'slow'}));
  watcher.dispatch(getPage({id: 'fast'}));
  await settle();
  expect(watcher.actions.slice(2).map(({payload}) => payload)).toEqual([
    {request: {id: 'fast'}, response: {status: 200, data: 'fast'}},
    {request: {id: 'slow'}, response: {status: 200, data: 'slow'}},
  ]);
});

it('a call that cannot be made fails by itself, and the next one works', async () => {
  network.mockResolvedValueOnce(answer(200, ''));
  const watcher = startWatcher();
  watcher.dispatch({type: 'NO_SUCH_CALL_REQUEST'});
  watcher.dispatch(getPage());
  watcher.dispatch({type: '[SIGNALR]CONNECT_RQST'});
  await settle();
  watcher.dispatch(getUserRequest());
  await settle();
  const answers = watcher.types().filter(type => /_(FAILED|SUCCESS)$/.test(type));
  expect(answers).toEqual(['NO_SUCH_CALL_FAILED', 'GET_PAGE_FAILED', 'GET_USER_SUCCESS']);
});

it('an answer that the state cannot take is a failure, so that nobody waits for ever', async () => {
  network.mockResolvedValueOnce(answer(200, '"no list"'));
  const watcher = startWatcher();
  watcher.dispatch(getUserRequest());
  await settle();
  expect(watcher.types().slice(1)).toEqual([
    getUserSuccess.type,
    '[APP]APP_ERROR',
    getUserFailed.type,
  ]);
});
