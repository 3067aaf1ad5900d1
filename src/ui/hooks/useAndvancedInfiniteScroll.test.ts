import {act, renderHook} from '@testing-library/react-native';
import {createOfflineTestStore} from '@/testing/createOfflineTestStore';
import {useAndvancedInfiniteScroll} from './useAndvancedInfiniteScroll';

/** A service whose answers come when the test says so. */
const openList = (store = createOfflineTestStore()) => {
  const questions: {page: number; text: string; answer: (items?: number[]) => void}[] = [];
  const getItems = (page: number, _: string, text: string) =>
    new Promise<number[] | undefined>(answer => {
      questions.push({page, text, answer});
    });
  const {result, rerender} = renderHook(
    (asked: {searchText?: string; currentFilters?: string}) =>
      useAndvancedInfiniteScroll({
        getItems,
        pageSize: 3,
        currentFilters: 'CreatedOn',
        offlineErrorMessage: 'Offline',
        ...asked,
      }),
    {wrapper: store.wrapper, initialProps: {}},
  );
  return {
    questions,
    list: () => result.current,
    search: (searchText: string) => rerender({searchText}),
    filter: (currentFilters: string) => rerender({currentFilters}),
    remove: (item: number, isSure?: boolean) =>
      act(async () => {
        void result.current.removeItemsAfterPageWithRemovedItem(one => one === item, isSure);
      }),
    next: () => act(async () => void result.current.loadNextItems()),
    answer: (index: number, ...items: number[]) => act(async () => questions[index].answer(items)),
    fail: (index: number) => act(async () => questions[index].answer(undefined)),
  };
};

it('asks for each page once, and for none after a short one', async () => {
  const {questions, list, next, answer} = openList();
  await next();
  expect(questions).toHaveLength(1);
  await answer(0, 1, 2, 3);
  await next();
  await next();
  await answer(1);
  await next();
  expect(questions.map(({page}) => page)).toEqual([1, 2]);
  expect(list().entityList).toEqual([1, 2, 3]);
  expect(list().isProcessing).toBe(false);
});

it('shows what the last search found, whichever answer comes last', async () => {
  const {questions, list, search, next, answer} = openList();
  await answer(0, 1, 2, 3);
  await next();
  search('a');
  search('ab');
  expect(questions.map(({text}) => text)).toEqual(['', '', 'a', 'ab']);
  await answer(3, 7);
  await answer(2, 8);
  await answer(1, 9);
  expect(list().entityList).toEqual([7]);
  expect(list().isProcessing).toBe(false);
});

it('asks again only for the page that held the removed item', async () => {
  const {questions, list, next, remove, answer} = openList();
  await answer(0, 1, 2, 3);
  await next();
  await answer(1, 4, 5, 6);
  await next();
  await answer(2, 7);
  await remove(5);
  expect(questions[3].page).toBe(2);
  await answer(3, 4, 6, 7);
  expect(list().entityList).toEqual([1, 2, 3, 4, 6, 7]);
  await next();
  expect(questions[4].page).toBe(3);
});

it('leaves no gap when two items are removed at once', async () => {
  const {list, next, remove, answer} = openList();
  await answer(0, 1, 2, 3);
  await next();
  await answer(1, 4, 5, 6);
  await next();
  await answer(2, 7, 8, 9);
  await remove(8);
  await remove(1);
  await answer(4, 2, 3, 4);
  await answer(3, 9);
  expect(list().entityList).toEqual([2, 3, 4]);
});

it('never shows again what was removed, whichever answer comes last', async () => {
  const {list, next, remove, answer} = openList();
  await answer(0, 1, 2, 3);
  await next();
  await answer(1, 4);
  await remove(1);
  await remove(2);
  await answer(3, 3, 4);
  await answer(2, 2, 3, 4);
  expect(list().entityList).toEqual([3, 4]);
  await remove(3);
  await act(async () => void list().onRefresh());
  await answer(4, 4);
  expect(list().entityList).toEqual([4]);
});

it('keeps what is there when a page does not come', async () => {
  const {questions, list, filter, next, remove, answer, fail} = openList();
  await answer(0, 1, 2, 3);
  await next();
  await fail(1);
  await act(async () => void list().onRefresh());
  expect(list().isRefreshing).toBe(true);
  await fail(2);
  expect(list().isRefreshing).toBe(false);
  filter('Name');
  await fail(3);
  await remove(2, false);
  await fail(4);
  expect(list().entityList).toEqual([1, 2, 3]);
  await remove(2);
  await fail(5);
  expect(list().entityList).toEqual([1, 3]);
  await next();
  expect(questions[6].page).toBe(2);
});

it('shows nothing of the former search from the next one on', async () => {
  const {questions, list, search, next, answer, fail} = openList();
  await answer(0, 1, 2, 3);
  search('a');
  expect(list().entityList).toEqual([]);
  await fail(1);
  await next();
  expect(questions).toHaveLength(2);
  await act(async () => void list().onRefresh());
  await answer(2, 7);
  expect(list().entityList).toEqual([7]);
});

it('offline only the first page is asked for', async () => {
  const store = createOfflineTestStore();
  const {questions, next, remove, answer} = openList(store);
  await answer(0, 1, 2, 3);
  await act(async () => void store.setOffline(true));
  expect(questions.map(({page}) => page)).toEqual([1, 1]);
  await answer(1, 1, 2, 3);
  await next();
  await remove(1);
  expect(questions).toHaveLength(2);
  expect(store.notices).toEqual(['Offline', expect.stringContaining('Offline Mode')]);
});
