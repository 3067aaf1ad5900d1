import {inPortions, PORTION} from './inPortions';
import {healthStore} from './phoneStore.android';
import type {HealthSample, ReadNextSamples} from './types';

const mockReadRecords = jest.fn();
const mockAsk = jest.fn();
const mockOpenSettings = jest.fn();
jest.mock('react-native-health-connect', () => ({
  SdkAvailabilityStatus: {SDK_AVAILABLE: 3},
  getSdkStatus: async () => 3,
  initialize: async () => true,
  requestPermission: () => mockAsk(),
  openHealthConnectSettings: () => mockOpenSettings(),
  readRecords: (...args: unknown[]) => mockReadRecords(...args),
}));
jest.mock('../links', () => ({}));

const readAll = async (readNext: ReadNextSamples) => {
  const portions: HealthSample[][] = [];
  for (let next = await readNext(); next.length > 0; next = await readNext()) {
    portions.push(next);
  }
  return portions;
};

const samplesAt = (times: number[]) => times.map(time => ({time, value: time}));

/** A reading that stops after any portion and goes on behind its last sample gets the rest, each once. */
const expectWhole = (portions: HealthSample[][], times: number[]) => {
  expect(portions.flat().map(({time}) => time)).toEqual([...times].sort((a, b) => a - b));
  for (const [index, portion] of portions.slice(1).entries()) {
    expect(portion[0].time).toBeGreaterThan(portions[index].at(-1)?.time ?? 0);
  }
};

it.each([
  ['fewer than a portion', Array.from({length: 3}, (_, index) => 10 + index)],
  ['exactly a portion', Array.from({length: PORTION}, (_, index) => 10 + index)],
  ['two at each moment', Array.from({length: 2500}, (_, index) => 10 + (index >> 1))],
  ['more than a portion at one moment', Array.from({length: PORTION}, () => 10)],
])('reads a store by time, each sample once: %s', async (_, times) => {
  const all = samplesAt(times);
  const read = async (from: number, limit: number) =>
    all.filter(({time}) => time >= from).slice(0, limit);
  expectWhole(await readAll(inPortions(read, 10)), times);
});

it('takes nothing twice from a store that counts finer than milliseconds', async () => {
  // It was sent as 122, and begins a trifle after 122: the store counts it to what comes after.
  const read = async () => samplesAt([122, 130]);
  expect(await readAll(inPortions(read, 123))).toEqual([samplesAt([130])]);
});

const iso = (time: number) => new Date(time).toISOString();

it('brings the records of several watches into one order', async () => {
  const hour = 3_600_000;
  const day = 24 * hour;
  const seriesOf = (start: number, ...minutes: number[]) => ({
    startTime: iso(start),
    samples: minutes.map(minute => ({time: iso(start + minute * 60_000), beatsPerMinute: 60})),
  });
  const pages = [
    [seriesOf(day - hour, 30, 90), seriesOf(day, 0, 10, 50)],
    [seriesOf(day + 60_000, 5), seriesOf(day + hour, 1)],
  ];
  mockReadRecords.mockImplementation(async (_, {pageToken}) => ({
    records: pages[Number(pageToken ?? 0)],
    pageToken: pageToken ? null : '1',
  }));
  const minutes = (await readAll(healthStore.openSamples('pulse', day - hour / 2))).map(portion =>
    portion.map(({time}) => (time - day) / 60_000),
  );
  expect(minutes).toEqual([[-30], [0, 6, 10, 30, 50, 61]]);
  expect(mockReadRecords).toHaveBeenCalledTimes(2);
});

it('gives nothing out of order when the user leaves the app in the middle', async () => {
  const samples = [5, 90].map(minute => ({time: iso(minute * 60_000), beatsPerMinute: 60}));
  mockReadRecords
    .mockResolvedValueOnce({records: [{startTime: iso(0), samples}], pageToken: '1'})
    .mockResolvedValueOnce({records: [], pageToken: null});
  await expect(readAll(healthStore.openSamples('pulse', 0))).rejects.toThrow('broke off');
});

it('a measure that the user keeps to himself looks empty, a store in trouble fails', async () => {
  mockReadRecords.mockRejectedValueOnce({code: 'PERMISSION_ERROR'});
  expect(await readAll(healthStore.openSamples('weight', 0))).toEqual([]);
  mockReadRecords.mockRejectedValueOnce({code: 'IO_EXCEPTION'});
  await expect(readAll(healthStore.openSamples('weight', 0))).rejects.toEqual({
    code: 'IO_EXCEPTION',
  });
});

it.each([
  ['the user refuses', 2000, [], 0],
  ['Android refuses without asking', 20, [], 1],
  ['it was allowed before', 20, [{accessType: 'read', recordType: 'Weight'}], 0],
])('the settings open only where nothing else leads on: %s', async (_, time, granted, count) => {
  jest.useFakeTimers();
  mockOpenSettings.mockClear();
  mockAsk.mockReturnValue(new Promise(resolve => setTimeout(resolve, time, granted)));
  const access = healthStore.requestAccess();
  await jest.advanceTimersByTimeAsync(time);
  expect(await access).toBe(granted.length > 0);
  expect(mockOpenSettings).toHaveBeenCalledTimes(count);
  jest.useRealTimers();
});
