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
  searchText?: string;
  setSearchText?: (text: string) => void;
  offlineErrorMessage: string;
};

/**
 * Pages a list by page numbers. After an item was removed on the service only its page is asked for
 * again. What fails to load leaves the list as it is.
 */
export const useAndvancedInfiniteScroll = <Item, Filters>(options: Options<Item, Filters>) => {
  const {currentFilters, pageSize, searchText = '', setSearchText} = options;
  const store = useAppStore();
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  const latest = useLatest({...options, searchText});
  const [entityList, setEntityList] = useState<Item[]>([]);
  const list = useLatest(entityList);
  const [isProcessing, setIsProcessing] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  /** Counts how often the list was started anew: answers to older questions no longer fit. */
  const version = useRef(0);
  /** The next page on its way. It fits only behind the list for which it was asked. */
  const nextLoad = useRef<object | null>(null);
  const lastPage = useRef({number: 1, isEnd: false});

  const startAnew = useCallback(() => {
    version.current += 1;
    nextLoad.current = null;
    return version.current;
  }, []);

  const loadPage = useCallback(
    (pageNumber: number) =>
      latest.current.getItems(pageNumber, latest.current.currentFilters, latest.current.searchText),
    [latest],
  );

  const setLastPage = useCallback(
    (number: number, page: Item[]) => {
      lastPage.current = {number, isEnd: page.length < latest.current.pageSize};
    },
    [latest],
  );

  const loadFirstPage = useCallback(async () => {
    const ownVersion = startAnew();
    const page = await loadPage(1);
    if (ownVersion !== version.current) {
      return;
    }
    if (page) {
      setEntityList(page);
      setLastPage(1, page);
    }
    setIsProcessing(false);
    setIsRefreshing(false);
  }, [loadPage, setLastPage, startAnew]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them asks for another list
  useEffect(() => {
    setIsProcessing(true);
    void loadFirstPage();
    return () => void startAnew();
  }, [currentFilters, searchText, pageSize, isOfflineMode, loadFirstPage, startAnew]);

  const onRefresh = useCallback(
    (isSilent = false) => {
      setIsProcessing(false);
      setIsRefreshing(!isSilent);
      return loadFirstPage();
    },
    [loadFirstPage],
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
    if (isProcessing || nextLoad.current || lastPage.current.isEnd) {
      return;
    }
    const ownLoad = {};
    const pageNumber = lastPage.current.number + 1;
    nextLoad.current = ownLoad;
    setIsProcessing(true);
    const page = await loadPage(pageNumber);
    if (ownLoad !== nextLoad.current) {
      return;
    }
    if (page) {
      setEntityList(items => [...items, ...page]);
      setLastPage(pageNumber, page);
    }
    nextLoad.current = null;
    setIsProcessing(false);
  }, [isProcessing, latest, loadPage, setLastPage, tellOffline]);

  const removeItemsAfterPageWithRemovedItem = useCallback(
    async (isRemoved: (item: Item) => boolean) => {
      if (tellOffline(UNAVAILABLE_ACTION_MESSAGE)) {
        return;
      }
      const index = list.current.findIndex(isRemoved);
      if (index < 0) {
        return;
      }
      const ownVersion = version.current;
      const countBefore = index - (index % pageSize);
      const pageNumber = countBefore / pageSize + 1;
      const page = await loadPage(pageNumber);
      // Another removal further up may have dropped this page meanwhile.
      if (ownVersion !== version.current || list.current.length < countBefore) {
        return;
      }
      if (!page) {
        setEntityList(items => items.filter(item => !isRemoved(item)));
        return;
      }
      if (nextLoad.current) {
        nextLoad.current = null;
        setIsProcessing(false);
      }
      setEntityList(items => [...items.slice(0, countBefore), ...page]);
      setLastPage(pageNumber, page);
    },
    [list, loadPage, pageSize, setLastPage, tellOffline],
  );

  const onSearch = useCallback((text: string) => setSearchText?.(text), [setSearchText]);

  return {
    entityList,
    isProcessing,
    isRefreshing,
    searchText,
    loadNextItems,
    onSearch,
    onRefresh,
    removeItemsAfterPageWithRemovedItem,
  };
};
