import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {createOfflineTestStore} from '@/ui/hooks/offlineTestStore';
import {useTenantSessions} from './useTenantSessions';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

const page = (first: number, length: number) => ({
  status: 200,
  data: Array.from({length}, (_, index) => ({ContentId: first + index, Owner: ['Ann']})),
});

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** The texts and places in the list that the service was asked for. */
const asked = () =>
  jest.mocked(apiFetch).mock.calls.map(([{data}]) => {
    const {searchQuery, skip} = data.params as {searchQuery: string; skip: number};
    return [JSON.parse(searchQuery).Filtering.GeneralFilter, skip];
  });

it('asks once for what was typed, and keeps its rows until the answer comes', async () => {
  jest.mocked(apiFetch).mockResolvedValueOnce(page(1, 25)).mockResolvedValueOnce(page(25, 5));
  const store = createOfflineTestStore();
  const {result} = renderHook(useTenantSessions, {wrapper: store.wrapper});
  await pass(0);
  act(() => result.current.onEndReached());
  await pass(0);
  // The last of the first page has slipped to the second one meanwhile.
  expect(result.current.sessionList).toHaveLength(29);

  jest.mocked(apiFetch).mockRejectedValueOnce(new Error('500'));
  for (const text of ['a', 'ab', 'abc ']) {
    act(() => result.current.onSearch(text));
    await pass(200);
  }
  expect(result.current).toMatchObject({isLoading: true, sessionList: {length: 29}});
  await pass(200);
  expect(asked()).toEqual([
    ['', 0],
    ['', 25],
    ['abc', 0],
  ]);
  expect(result.current).toMatchObject({isLoading: false, hasFailed: true, sessionList: []});
  expect(store.notices).toEqual(['Cannot load sessions. Please try later.']);
});
