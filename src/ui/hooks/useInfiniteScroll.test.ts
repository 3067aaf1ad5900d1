import {act, renderHook} from '@testing-library/react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useInfiniteScroll} from './useInfiniteScroll';

type Item = {id: number; name?: string};

const texts = {errorMessage: 'Not loaded', offlineErrorMessage: 'Not loaded offline'};

/** A service whose answers come when the test says so. */
const openList = (store = createOfflineTestStore()) => {
  const questions: {skip: number; answer: (items: Item[]) => void; fail: () => void}[] = [];
  const getNextItems = (skip: number) =>
    new Promise<Item[]>((resolve, reject) => {
      questions.push({skip, answer: resolve, fail: () => reject(new Error('500'))});
    });
  const {result} = renderHook(() => useInfiniteScroll({pageSize: 2, getNextItems, ...texts}), {
    wrapper: store.wrapper,
  });
  return {
    questions,
    list: () => result.current,
    ids: () => result.current.entityList.map(({id}) => id),
    answer: (index: number, ...ids: number[]) =>
      act(async () => questions[index].answer(ids.map(id => ({id})))),
    fail: (index: number) => act(async () => questions[index].fail()),
  };
};

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('asks for each page once and stops after a short one', async () => {
  const {questions, list, ids, answer} = openList();
  expect(list().isProcessing).toBe(true);
  act(() => list().loadNextItems());
  expect(questions).toHaveLength(1);
  await answer(0, 1, 2);

  act(() => {
    list().loadNextItems();
    list().loadNextItems();
  });
  expect(questions.map(({skip}) => skip)).toEqual([0, 2]);
  await answer(1, 3);
  expect(ids()).toEqual([1, 2, 3]);

  act(() => list().loadNextItems());
  expect(questions).toHaveLength(2);
  expect(list().isProcessing).toBe(false);
});

it('drops the answer to an older question after a reload', async () => {
  const {list, ids, answer} = openList();
  await answer(0, 1, 2);
  act(() => list().loadNextItems());
  act(() => list().reloadItems());
  expect(list().isRefreshing).toBe(true);
  await answer(2, 5, 6);
  await answer(1, 3, 4);
  expect(ids()).toEqual([5, 6]);
  expect(list().isRefreshing).toBe(false);
});

it('skips an item more for each one added by hand', async () => {
  const {questions, list, ids, answer} = openList();
  await answer(0, 1, 2);
  act(() => list().appendItem({id: 9}));
  act(() => list().updateItems(({id}) => id === 1, {name: 'new'}));
  act(() => list().loadNextItems());
  expect(questions[1].skip).toBe(3);
  expect(ids()).toEqual([9, 1, 2]);
  expect(list().entityList[1]).toEqual({id: 1, name: 'new'});
});

it('ends paging after a failure and keeps what is there', async () => {
  const store = createOfflineTestStore();
  const {questions, list, ids, answer, fail} = openList(store);
  await answer(0, 1, 2);
  act(() => list().loadNextItems());
  expect(list().isFailed).toBe(false);
  await fail(1);
  expect(list().isFailed).toBe(true);
  act(() => list().loadNextItems());
  expect(questions).toHaveLength(2);
  expect(ids()).toEqual([1, 2]);
  expect(store.notices).toEqual(['Not loaded']);

  act(() => store.setOffline(true));
  await act(async () => list().reloadItems());
  expect(questions).toHaveLength(2);
  expect(store.notices).toEqual(['Not loaded', 'Not loaded offline']);
});
