import {configureStore, type UnknownAction} from '@reduxjs/toolkit';
import createSagaMiddleware, {type Task} from 'redux-saga';
import {initAppData, resetAppData} from '@/core/actions/appActions';
import {getUserSuccess} from '@/core/actions/loginActions';
import {resetCurrentContent} from '@/core/actions/sessionActions';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import {watchRequest} from '@/core/api/requestWatcher';
import {rootReducer} from '@/core/store/rootReducer';
import {getLatestMarkers, type MapMarker, mapMarkerMapper, type ServerMapMarker} from './mapMarker';
import {
  addMarker,
  getContentMarkersRequest,
  getContentMarkersSuccess,
  resetContentMarkers,
} from './trackingActions';
import {trackingMapSaga} from './trackingMapSaga';
import {mapMarkersSelector} from './trackingSelectors';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));

const checkIn: MapMarker = {
  id: 1000,
  timestamp: 1000,
  coords: {latitude: 52.5, longitude: 13.4},
  eventType: 0,
  contentId: 5,
  userId: 7,
  tenantId: 1,
  notSynced: true,
};

/** The service's list, and what becomes of a post. */
let atService: ServerMapMarker[];
let answerPost: (marker: ServerMapMarker) => ServerMapMarker;

beforeEach(() => {
  atService = [];
  answerPost = marker => marker;
  jest.mocked(apiFetch).mockImplementation(async ({data: {method, data}}) => {
    if (method === 'get') {
      return {status: 200, data: [...atService]} as never;
    }
    const created = {...(data as object), Id: 90 + atService.length} as ServerMapMarker;
    atService.push(created);
    return {status: 200, data: answerPost(created)} as never;
  });
});

const workflows: Task[] = [];
/** One that waits for its next try would keep the test run waiting, too. */
afterEach(() => {
  for (const workflow of workflows.splice(0)) {
    workflow.cancel();
  }
});

const start = (mapMarkers: MapMarker[] = []) => {
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const store = configureStore({
    preloadedState: {
      ...fresh,
      currentUser: {Id: 7, TenantId: 1} as never,
      session: {...fresh.session, content: {contentId: 5}},
      trackingMap: {...fresh.trackingMap, mapMarkers},
    },
    reducer: (state: typeof fresh = fresh, action: UnknownAction) => rootReducer(state, action),
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  workflows.push(saga.run(watchRequest), saga.run(trackingMapSaga));
  return {
    dispatch: async (action: UnknownAction) => {
      store.dispatch(action);
      await new Promise(resolve => setTimeout(resolve, 20));
    },
    shown: () => mapMarkersSelector(store.getState()),
  };
};

it('a check-in shows at once, and then as the service has it', async () => {
  const {dispatch, shown} = start();
  await dispatch(addMarker(checkIn));
  expect(shown()).toEqual([mapMarkerMapper(atService[0])]);
  expect(atService).toHaveLength(1);
});

it('a list that was on its way before a check-in doesn’t take it away', async () => {
  const {dispatch, shown} = start();
  const request = {contentId: 5};
  await dispatch(getContentMarkersRequest(request));
  await dispatch(addMarker(checkIn));
  await dispatch(getContentMarkersSuccess({request, response: {status: 200, data: []}}));
  expect(shown()).toEqual([mapMarkerMapper(atService[0])]);
});

it('a check-in whose answer got lost is not posted again', async () => {
  const {dispatch, shown} = start();
  answerPost = () => {
    throw new ApiConnectionError();
  };
  await dispatch(addMarker(checkIn));
  expect(shown()).toMatchObject([checkIn]);
  // The next start
  await dispatch(initAppData());
  expect(atService).toHaveLength(1);
  expect(shown()).toEqual([mapMarkerMapper(atService[0])]);
});

it('a check-in without an answer goes by itself a little later', async () => {
  const {dispatch, shown} = start();
  jest.useFakeTimers({advanceTimers: true});
  jest.mocked(apiFetch).mockRejectedValueOnce(new ApiConnectionError());
  await dispatch(addMarker(checkIn));
  expect(shown()).toMatchObject([checkIn]);
  await jest.advanceTimersByTimeAsync(20_000);
  expect(shown()).toEqual([mapMarkerMapper(atService[0])]);
  jest.useRealTimers();
});

it('a check-in that a slow service takes late is not posted again when the network returns', async () => {
  const {dispatch, shown} = start();
  jest.useFakeTimers({advanceTimers: true});
  jest.mocked(apiFetch).mockImplementationOnce(async ({data: {data}}) => {
    setTimeout(() => atService.push({...(data as ServerMapMarker), Id: 90}), 15_000);
    throw new ApiConnectionError();
  });
  await dispatch(addMarker(checkIn));
  await dispatch(initAppData());
  expect(shown()).toMatchObject([checkIn]);
  await jest.advanceTimersByTimeAsync(60_000);
  expect(shown()).toEqual([mapMarkerMapper(atService[0])]);
  expect(atService).toHaveLength(1);
  jest.useRealTimers();
});

it('a refused check-in goes, one of an earlier run stays', async () => {
  answerPost = () => {
    throw new ApiError('', 403);
  };
  const fresh = start();
  await fresh.dispatch(addMarker(checkIn));
  expect(fresh.shown()).toEqual([]);
  atService = [];
  const restarted = start([checkIn]);
  await restarted.dispatch(initAppData());
  expect(restarted.shown()).toMatchObject([checkIn]);
});

it('a check-in stays when the service is only too busy for it', async () => {
  answerPost = () => {
    throw new ApiError('', 429);
  };
  const {dispatch, shown} = start();
  await dispatch(addMarker(checkIn));
  expect(shown()).toMatchObject([checkIn]);
});

it('nothing but the service takes an unposted check-in; others don’t post it', async () => {
  const others = {...checkIn, timestamp: 2000, id: 2000, userId: 8};
  const elsewhere = {...checkIn, timestamp: 3000, id: 3000, tenantId: 2};
  const {dispatch} = start([checkIn, others, elsewhere]);
  for (const reset of [resetContentMarkers, resetCurrentContent, resetAppData]) {
    await dispatch(reset());
  }
  const data = {Id: 7, TenantId: 1} as never;
  await dispatch(getUserSuccess({request: undefined, response: {status: 200, data}}));
  await dispatch(initAppData());
  expect(atService.map(({UserId, CreatedOn}) => [UserId, Date.parse(CreatedOn)])).toEqual([
    [7, 1000],
  ]);
});

it('what waits when its owner signs out isn’t posted by the next user', async () => {
  const {dispatch} = start([checkIn, {...checkIn, timestamp: 2000, id: 2000}]);
  let answerList = () => {};
  jest.mocked(apiFetch).mockImplementationOnce(async () => {
    await new Promise<void>(resolve => {
      answerList = resolve;
    });
    return {status: 200, data: []} as never;
  });
  await dispatch(initAppData());
  await dispatch(resetAppData());
  const data = {Id: 8, TenantId: 1} as never;
  await dispatch(getUserSuccess({request: undefined, response: {status: 200, data}}));
  answerList();
  await dispatch({type: 'LATER'});
  expect(atService).toEqual([]);
});

it.each([
  ['nothing', [], [], false],
  ['the last check-in alone', [1, 0], [0], true],
  ['a check-in with its check-out', [0, 1], [0, 1], false],
  ['the two newest, whatever they are', [0, 1, 2], [1, 2], false],
])('shows %s', (_, kinds, shownKinds, isCheckedIn) => {
  const markers = kinds.map((eventType, index) => ({...checkIn, eventType, timestamp: index}));
  const latest = getLatestMarkers(markers);
  expect(latest.shown.map(({eventType}) => eventType)).toEqual(shownKinds);
  expect(latest.isCheckedIn).toBe(isCheckedIn);
});
