/*
 * Takes one list through paging and then searching, on fake timers. The steps build on each other:
 * the call counts run on from the first page to the end, so a step put in between shifts the later
 * numbers.
 */
import {act, renderHook} from '@testing-library/react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useSearchedList} from './useSearchedList';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const settle = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

it('searches when typing rests, and shows once what moved on to the next page', async () => {
  const all = ['pump', 'pipe', 'valve'];
  const getItems = jest.fn(async (_: string, skip: number, take: number) =>
    all.slice(skip, skip + take),
  );
  const {result} = renderHook(
    () =>
      useSearchedList({
        pageSize: 2,
        getItems,
        getKey: String,
        errorMessage: '',
        offlineErrorMessage: '',
      }),
    {wrapper: createOfflineTestStore().wrapper},
  );
  await settle(0);
  // The second page is now asked for from 2 and brings 'pipe' and 'valve'. 'pipe' came with the
  // first page already and must show once.
  all.unshift('new');
  act(() => result.current.listProps.onEndReached());
  await settle(0);
  expect(result.current.listProps.data).toEqual(['pump', 'pipe', 'valve']);

  // Each pause of 200 ms is shorter than the default 300, so every letter starts the wait again.
  // The 100 ms further down complete it.
  for (const text of ['p', 'pu', 'pum']) {
    act(() => result.current.listProps.onChangeSearchText(text));
    await settle(200);
  }
  expect(getItems).toHaveBeenCalledTimes(2);
  // An answer that never comes holds the list in its loading state.
  getItems.mockReturnValueOnce(new Promise(() => undefined));
  await settle(100);
  expect(getItems).toHaveBeenCalledTimes(3);
  expect(getItems).toHaveBeenLastCalledWith('pum', 0, 2);
  // What was there would pass for what was found.
  expect(result.current.listProps).toMatchObject({data: [], isProcessing: true});

  // Changed and changed back
  act(() => result.current.listProps.onChangeSearchText('pump'));
  await settle(200);
  act(() => result.current.listProps.onChangeSearchText('pum'));
  await settle(1000);
  expect(getItems).toHaveBeenCalledTimes(3);
});
