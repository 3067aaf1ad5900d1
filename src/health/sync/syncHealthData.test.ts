import {resetAppData} from '@/core/actions/appActions';
import {updateUser} from '@/core/actions/loginActions';
import {initSessionSuccess} from '@/core/actions/sessionActions';
import {ApiConnectionError, ApiError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import {timeLimits} from '@/core/api/timeLimits';
import {getDefaultConfig} from '@/core/config/editionDefaults';
import {setGlobalConfig} from '@/core/config/globalConfig';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import {inPortions as mockInPortions} from '@/platform/healthStore/inPortions';
import type {HealthSample} from '@/platform/healthStore/types';
import {startStore} from '@/testing/startStore';
import {MeasureType} from '../healthCodes';
import type {HealthDataRequest} from '../healthDataRequests';
import {healthReducer} from '../healthReducer';
import {healthSaga} from '../healthSaga';
import {healthStoreConnected, startSyncHealthData, syncHealthDataCompleted} from './healthActions';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/services', () => ({authService: {getCaller: () => 'me'}}));

let mockPulses: HealthSample[] = [];
/** Another measure, which can break a pass off. */
const mockReadWeight = jest.fn();
const mockAccess = jest.fn();
const mockOpened = jest.fn();
jest.mock('@/platform/healthStore', () => ({
  healthStore: {
    checkAccess: () => mockAccess(),
    openSamples: (measure: string, from: number) => {
      mockOpened(measure, from);
      return mockInPortions(async (start, limit) => {
        if (measure === 'weight') {
          await mockReadWeight();
        }
        return measure === 'pulse'
          ? mockPulses.filter(({time}) => time >= start).slice(0, limit)
          : [];
      }, from);
    },
  },
}));

const now = new Date('2026-09-30T12:00:00Z').getTime();
const pulsesAt = (count: number, from: number) =>
  Array.from({length: count}, (_, index) => ({time: from + index * 60_000, value: 60}));

/** What the service has of the user's pulse, and what it does next to what is sent. */
let kept: number[] = [];
let nextPosts: ((keep: () => void) => void)[] = [];

const serve = async ({data: {method, params, data}}: {data: ApiRequest}) => {
  if (method === 'GET') {
    const newest = params?.MeasureTypeId === MeasureType.Pulse && Math.max(0, ...kept);
    return {status: 200, data: newest ? new Date(newest).toISOString() : null} as never;
  }
  const keep = () => {
    kept.push(...(data as HealthDataRequest[]).map(({CreatedOn}) => Date.parse(CreatedOn ?? '')));
  };
  const answer = nextPosts.shift();
  answer ? answer(keep) : keep();
  return {status: 200, data: undefined} as never;
};

const start = (isConnected = true) => {
  const store = startStore({
    workflows: [healthSaga],
    state: {currentUser: {Id: 7, IdentityGuid: 'guid-7'}},
  });
  if (isConnected) {
    store.dispatch(healthStoreConnected());
  }
  return {
    ...store,
    sync: async () => {
      store.dispatch(startSyncHealthData());
      await jest.advanceTimersByTimeAsync(600_000);
      expect(store.getState().health.healthDataList.isLoading).toBe(false);
    },
  };
};

const expectEachOnce = () =>
  expect([...kept].sort((a, b) => a - b)).toEqual(mockPulses.map(({time}) => time));

beforeEach(() => {
  jest.useFakeTimers({now});
  setGlobalConfig(getDefaultConfig('com.vorlan.react'));
  mockPulses = pulsesAt(2500, now - 2500 * 60_000);
  kept = [];
  nextPosts = [];
  mockAccess.mockResolvedValue(true);
  mockOpened.mockClear();
  mockReadWeight.mockReset();
  jest.mocked(apiFetch).mockReset().mockImplementation(serve);
});
afterEach(() => jest.useRealTimers());

const noAnswer = () => {
  throw new ApiConnectionError();
};
const trouble = () => {
  throw new ApiError('', 400);
};

it.each([
  ['all is well', []],
  [
    'an answer is lost',
    [
      (keep: () => void) => {
        keep();
        noAnswer();
      },
    ],
  ],
  ['a request is lost', [noAnswer]],
  ['the network goes in the middle', [(keep: () => void) => keep(), ...Array(20).fill(noAnswer)]],
  ['the service refuses', [(keep: () => void) => keep(), trouble]],
])('each measurement arrives once when %s', async (_, posts) => {
  const {sync} = start();
  nextPosts = posts;
  await sync();
  nextPosts = [];
  mockPulses = [...mockPulses, ...pulsesAt(3, now)];
  await sync();
  expectEachOnce();
});

const pass = (time: number) => jest.advanceTimersByTimeAsync(time);

const breakOffWeight = () => mockReadWeight.mock.results[0].value.reject();

it.each<[string, (store: ReturnType<typeof start>) => unknown, number?]>([
  ['the user signs in again', ({dispatch}) => dispatch(resetAppData())],
  ['another measure can’t be read', breakOffWeight],
  ['another measure can’t be read during the second try', breakOffWeight, 26_000],
  [
    'the service doesn’t tell what it has',
    () => {
      mockReadWeight.mock.results[0].value.resolve();
      jest.mocked(apiFetch).mockRejectedValueOnce(new ApiError('', 429));
    },
  ],
])(
  'what is on its way when a pass ends early arrives once: %s',
  async (_, breakOff, time = 500) => {
    const store = start();
    mockReadWeight.mockImplementationOnce(() => {
      const weight = Promise.withResolvers<void>();
      return Object.assign(weight.promise, weight);
    });
    // The answer is lost, and the service takes its time.
    nextPosts = [
      ...(time > timeLimits.work ? [noAnswer] : []),
      keep => {
        setTimeout(keep, 10_000);
        noAnswer();
      },
    ];
    store.dispatch(startSyncHealthData());
    await pass(time);
    breakOff(store);
    await pass(2000);
    store.dispatch(updateUser({Id: 7, IdentityGuid: 'guid-7'} as never));
    store.dispatch(healthStoreConnected());
    await store.sync();
    expectEachOnce();
  },
);

it('what a clock that was ahead has dated to come waits for its time, and hides nothing', async () => {
  const {sync} = start();
  const year = 365 * 24 * 3_600_000;
  const today = mockPulses;
  mockPulses = [...today, ...pulsesAt(1, now + year)];
  await sync();
  const later = pulsesAt(3, now + 60_000);
  mockPulses = [...today, ...later, ...pulsesAt(1, now + year)];
  await sync();
  expect(kept).toHaveLength(today.length + later.length);
});

it('after a refusal sends nothing newer of the same kind', async () => {
  nextPosts = [trouble];
  await start().sync();
  expect(kept).toEqual([]);
});

it('a restart in the middle doesn’t leave the mark turning', () => {
  const running = healthReducer(undefined, startSyncHealthData());
  expect(running.healthDataList.isLoading).toBe(true);
  expect(healthReducer(running, restoreState({})).healthDataList.isLoading).toBe(false);
});

it('a start during a pass begins no second one', async () => {
  const {dispatch, sync, types} = start();
  dispatch(startSyncHealthData());
  await sync();
  expectEachOnce();
  expect(types().filter(type => type === syncHealthDataCompleted.type)).toHaveLength(1);
});

it('a store that never answers doesn’t keep the next pass from beginning', async () => {
  const {sync} = start();
  mockAccess.mockReturnValueOnce(new Promise(() => undefined));
  await sync();
  expect(kept).toEqual([]);
  await sync();
  expectEachOnce();
});

it('a sign-out ends the pass, and the next user is asked first', async () => {
  const {dispatch, sync, getState} = start();
  dispatch(startSyncHealthData());
  dispatch(resetAppData());
  await jest.advanceTimersByTimeAsync(60_000);
  expect(kept).toEqual([]);
  expect(getState().health.healthDataList.lastSyncDate).toBeNull();

  mockOpened.mockClear();
  await sync();
  expect(mockOpened).not.toHaveBeenCalled();
});

it.each([
  ['nobody has connected it', () => start(false)],
  [
    'the user has taken the access back',
    () => {
      mockAccess.mockResolvedValue(false);
      return start();
    },
  ],
  [
    'the edition reads no health data',
    () => {
      setGlobalConfig(getDefaultConfig('com.pexar.view'));
      return start();
    },
  ],
])('reads nothing when %s', async (_, open) => {
  await open().sync();
  expect(mockOpened).not.toHaveBeenCalled();
});

it.each([true, false])('a session that opens starts a sync: %s', showHealthData => {
  const store = startStore({
    workflows: [healthSaga],
    state: {appSettings: {tenantSettings: {showHealthData}}},
  });
  store.dispatch(initSessionSuccess({isOffline: false}));
  expect(store.types().includes(startSyncHealthData.type)).toBe(showHealthData);
});
