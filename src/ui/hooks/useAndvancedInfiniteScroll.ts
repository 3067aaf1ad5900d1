import {useCallback, useEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {UNAVAILABLE_ACTION_MESSAGE} from '@/core/messages';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppSelector, useAppStore} from '@/core/store/hooks';
import {useLatest} from './useLatest';

type Options<Item, Filters> = {
  /** Pages count from 1. Nothing means that the page could not be loaded. */
  getItems: (
    pageNumber: number,
    currentFilters: Filters,
    searchText: string,
  ) => Promise<Item[] | undefined>;
  pageSize: number;
  /** A change of the filters or of the search text starts the list anew. */
  currentFilters: Filters;
  /** What was found for another text goes at once: it would pass for the answer to this one. */
  searchText?: string;
  setSearchText?: (text: string) => void;
  offlineErrorMessage: string;
};

type Load = {kind: 'start' | 'refresh' | 'silent' | 'next'};

type List<Item> = {
  items: Item[];
  /** What the items were found for. */
  searchText: string;
  lastPage: number;
  isEnd: boolean;
  /** The last page that was asked for did not come. */
  isFailed: boolean;
  /** On its way. An answer to any other load comes too late and is dropped. */
  load: Load | null;
  /** Counts how often the list was started anew. */
  version: number;
  /** By page: after which of the removals it was loaded again. */
  removals: number[];
};

/** There is no next page before the first one. */
const nothingFound = {items: [], lastPage: 0, isEnd: true};

/** What a removal left of a page is out of date when a later one has changed it, or one above it. */
const isOlderThan = (removals: number[], page: number, removal: number) =>
  removals.slice(0, page + 1).some(other => other > removal);

/**
 * Pages a list by page numbers. After an item was removed on the service only its page is asked for
 * again. What fails to load leaves the list as it is.
 */
export const useAndvancedInfiniteScroll = <Item, Filters>(options: Options<Item, Filters>) => {
  const {currentFilters, pageSize, searchText = '', setSearchText} = options;
  const store = useAppStore();
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const latest = useLatest({...options, searchText});
  const [list, setList] = useState<List<Item>>(() => ({
    ...nothingFound,
    searchText,
    isFailed: false,
    load: {kind: 'start'},
    version: 0,
    removals: [],
  }));
  const shown = useLatest(list);

  const askForPage = useCallback(
    (pageNumber: number) =>
      latest.current.getItems(pageNumber, latest.current.currentFilters, latest.current.searchText),
    [latest],
  );

  const loadAnew = useCallback(
    async (kind: Load['kind']) => {
      const load = {kind};
      const text = latest.current.searchText;
      setList(current => ({
        ...current,
        ...(current.searchText !== text && nothingFound),
        searchText: text,
        load,
        version: current.version + 1,
      }));
      const page = await askForPage(1);
      setList(current => {
        if (current.load !== load) {
          return current;
        }
        const answered = {...current, isFailed: !page, load: null};
        return page
          ? {...answered, items: page, lastPage: 1, isEnd: page.length < latest.current.pageSize}
          : answered;
      });
    },
    [askForPage, latest],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them asks for another list
  useEffect(() => {
    void loadAnew('start');
  }, [currentFilters, searchText, pageSize, isOfflineMode, loadAnew]);

  const onRefresh = useCallback(
    (isSilent = false) => loadAnew(isSilent ? 'silent' : 'refresh'),
    [loadAnew],
  );

  const tellOffline = useCallback(
    (text: string) => {
      const isOffline = isOfflineModeSelector(store.getState());
      if (isOffline) {
        store.dispatch(addNotification({text}));
      }
      return isOffline;
    },
    [store],
  );

  const loadNextItems = useCallback(async () => {
    if (tellOffline(latest.current.offlineErrorMessage)) {
      return;
    }
    if (shown.current.load || shown.current.isEnd) {
      return;
    }
    const load: Load = {kind: 'next'};
    const lastPage = shown.current.lastPage + 1;
    setList(current => ({...current, load}));
    const page = await askForPage(lastPage);
    setList(current => {
      if (current.load !== load) {
        return current;
      }
      const answered = {...current, isFailed: !page, load: null};
      if (!page) {
        return answered;
      }
      const isEnd = page.length < latest.current.pageSize;
      return {...answered, items: [...current.items, ...page], lastPage, isEnd};
    });
  }, [askForPage, latest, shown, tellOffline]);

  const removalCount = useRef(0);
  /** `isSure`: false when the removal got no answer. The item then stays until a page comes without it. */
  const removeItemsAfterPageWithRemovedItem = useCallback(
    async (isRemoved: (item: Item) => boolean, isSure = true) => {
      if (tellOffline(UNAVAILABLE_ACTION_MESSAGE)) {
        return;
      }
      const {items, version} = shown.current;
      const index = items.findIndex(isRemoved);
      if (index < 0) {
        return;
      }
      const countBefore = index - (index % pageSize);
      const lastPage = countBefore / pageSize + 1;
      removalCount.current += 1;
      const removal = removalCount.current;
      const page = await askForPage(lastPage);
      setList(current => {
        const isOutOfDate =
          current.version !== version ||
          // Another removal further up may have dropped this page meanwhile.
          current.items.length < countBefore ||
          isOlderThan(current.removals, lastPage, removal);
        if (!page || isOutOfDate) {
          const isFailed = isOutOfDate ? current.isFailed : true;
          const items = isSure ? current.items.filter(item => !isRemoved(item)) : current.items;
          return {...current, isFailed, items};
        }
        const before = current.items.slice(0, countBefore);
        const removals = current.removals.slice();
        removals[lastPage] = removal;
        return {
          ...current,
          items: [...before, ...page],
          lastPage,
          isEnd: page.length < pageSize,
          isFailed: false,
          load: null,
          removals,
        };
      });
    },
    [askForPage, pageSize, shown, tellOffline],
  );

  const onSearch = useCallback((text: string) => setSearchText?.(text), [setSearchText]);

  return {
    entityList: list.items,
    isFailed: list.isFailed,
    isProcessing: list.load?.kind === 'start' || list.load?.kind === 'next',
    isRefreshing: list.load?.kind === 'refresh',
    searchText,
    loadNextItems,
    onSearch,
    onRefresh,
    removeItemsAfterPageWithRemovedItem,
  };
};
