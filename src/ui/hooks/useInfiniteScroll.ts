import {useCallback, useLayoutEffect, useRef, useState} from 'react';
import {addNotification} from '@/core/actions/noticeActions';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useLatest} from './useLatest';

type Options<Item> = {
  pageSize: number;
  getNextItems: (skip: number, take: number) => Promise<Item[]>;
  errorMessage: string;
  offlineErrorMessage: string;
  /** Merges a loaded page into the list, where appending it is not enough. */
  normalizeArray?: (list: Item[], loaded: Item[]) => Item[];
};

const firstPage = () => ({
  paginationId: Math.random(),
  skipItems: 0,
  isEndReached: false,
  /** The last page that was asked for did not come. */
  isFailed: false,
});

const append = <Item>(list: Item[], loaded: Item[]) => [...list, ...loaded];

/**
 * Pages a list from the service. Only the load that was started last may change the list, so a late
 * answer to an older question does no harm. A failed load ends paging until `reloadItems`.
 */
export const useInfiniteScroll = <Item>(options: Options<Item>) => {
  const store = useAppStore();
  const latestOptions = useLatest(options);
  const [paging, setPaging] = useState(firstPage);
  const [entityList, setEntityList] = useState<Item[]>([]);
  const [isProcessing, setIsProcessing] = useState(false);
  const [isRefreshing, setIsRefreshing] = useState(false);
  /** Where the next page begins. Items added by hand have moved the others on by one each. */
  const loadedCount = useRef(0);

  // Before the first painting, or an empty list would flash up ahead of its loading sign.
  useLayoutEffect(() => {
    if (paging.isEndReached) {
      return;
    }
    let isCurrent = true;

    const loadPage = async () => {
      const {getNextItems, pageSize} = latestOptions.current;
      if (isOfflineModeSelector(store.getState())) {
        throw new Error('Offline mode');
      }
      return getNextItems(paging.skipItems, pageSize);
    };

    const reportFailure = (error: unknown) => {
      console.warn(error);
      if (isCurrent) {
        const {errorMessage, offlineErrorMessage} = latestOptions.current;
        const isOffline = isOfflineModeSelector(store.getState());
        store.dispatch(addNotification({text: isOffline ? offlineErrorMessage : errorMessage}));
      }
      return null;
    };

    setIsProcessing(true);
    loadPage()
      .catch(reportFailure)
      .then(page => {
        if (!isCurrent) {
          return;
        }
        const loaded = page ?? [];
        const {pageSize, normalizeArray = append} = latestOptions.current;
        loadedCount.current += loaded.length;
        if (loaded.length < pageSize) {
          setPaging(current => ({...current, isEndReached: true, isFailed: !page}));
        }
        if (paging.skipItems === 0) {
          setEntityList(normalizeArray([], loaded));
        } else if (loaded.length > 0) {
          setEntityList(list => normalizeArray(list, loaded));
        }
        setIsProcessing(false);
        setIsRefreshing(false);
      });

    return () => {
      isCurrent = false;
    };
  }, [paging, latestOptions, store]);

  const reloadItems = useCallback((isQuiet = false) => {
    loadedCount.current = 0;
    if (!isQuiet) {
      setIsRefreshing(true);
    }
    setPaging(firstPage());
  }, []);

  /** For another question: what was found for the last one would pass for the answer. */
  const startAnew = useCallback(() => {
    setEntityList([]);
    reloadItems(true);
  }, [reloadItems]);

  const {isEndReached, skipItems} = paging;
  const loadNextItems = useCallback(() => {
    // While a page is on its way the count still stands where that page began.
    if (!isEndReached && loadedCount.current !== skipItems) {
      setPaging(current => ({...current, skipItems: loadedCount.current}));
    }
  }, [isEndReached, skipItems]);

  const appendItem = useCallback((item: Item, isAtStart = true) => {
    loadedCount.current += 1;
    setEntityList(list => (isAtStart ? [item, ...list] : [...list, item]));
  }, []);

  const updateItems = useCallback((test: (item: Item) => boolean, changes: Partial<Item>) => {
    setEntityList(list => list.map(item => (test(item) ? {...item, ...changes} : item)));
  }, []);

  return {
    paginationId: paging.paginationId,
    entityList,
    isFailed: paging.isFailed,
    isProcessing,
    isRefreshing,
    reloadItems,
    startAnew,
    loadNextItems,
    appendItem,
    updateItems,
  };
};
