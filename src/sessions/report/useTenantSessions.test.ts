/*
 * Tests the report's hook against a mocked apiFetch and fake timers. One scenario leads from two
 * pages through typing and a failed search to a changed order, and the list of requests at its end
 * shows which steps reached the service.
 */
import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useTenantSessions} from './useTenantSessions';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

/**
 * Makes a reply with consecutive ids: page(25, 5) holds 25 to 29. Owner is filled because the
 * mapper joins it.
 */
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

/**
 * The async variant lets promises settle too, so even pass(0) brings a mocked reply into the
 * state.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** What the service was asked for: the text, the place in the list, the order. */
const asked = () =>
  jest.mocked(apiFetch).mock.calls.map(([{data}]) => {
    const {searchQuery, skip} = data.params as {searchQuery: string; skip: number};
    const {Filtering, Sorting} = JSON.parse(searchQuery);
    return [Filtering.GeneralFilter, skip, Sorting.Order];
  });

it('asks once for what was typed, and anew for another order', async () => {
  jest.mocked(apiFetch).mockResolvedValueOnce(page(1, 25)).mockResolvedValueOnce(page(25, 5));
  const store = createOfflineTestStore();
  const {result} = renderHook(useTenantSessions, {wrapper: store.wrapper});
  await pass(0);
  act(() => result.current.listProps.onEndReached());
  await pass(0);
  // The last of the first page has slipped to the second one meanwhile.
  expect(result.current.listProps.data).toHaveLength(29);

  jest.mocked(apiFetch).mockRejectedValueOnce(new Error('500'));
  // The 200 ms between the texts are too short for a search to start; the 400 after the last one
  // suffice. "abc " is asked for trimmed.
  for (const text of ['a', 'ab', 'abc ']) {
    act(() => result.current.listProps.onChangeSearchText(text));
    await pass(200);
  }
  await pass(200);
  expect(result.current.listProps).toMatchObject({isProcessing: false, isFailed: true, data: []});
  expect(store.notices).toEqual(['Cannot load sessions. Please try later.']);

  jest.mocked(apiFetch).mockResolvedValueOnce(page(1, 2));
  // pass(0) is enough afterwards, so a new order doesn't wait for the typing pause.
  act(() => result.current.onFilterChange({...result.current.filter, sortingOrder: 'asc'}));
  await pass(0);
  expect(result.current.listProps.data).toHaveLength(2);
  expect(asked()).toEqual([
    ['', 0, 'desc'],
    ['', 25, 'desc'],
    ['abc', 0, 'desc'],
    ['abc', 0, 'asc'],
  ]);
});
