import {useEffect, useRef} from 'react';
import {arrayToMapById} from '@/core/helpers/collections';
import {useInfiniteScroll} from './useInfiniteScroll';
import {useStateWithDelay} from './useStateWithDelay';

type Options<Item> = Omit<
  Parameters<typeof useInfiniteScroll<Item>>[0],
  'getNextItems' | 'normalizeArray'
> & {
  getItems: (searchText: string, skip: number, take: number) => Promise<Item[]>;
  getKey: (item: Item) => string;
  /** The search begins when the user has typed nothing for so many milliseconds. */
  typingPause?: number;
};

/**
 * A paged list under a search field: it loads anew when its user has stopped typing another text.
 * `listProps` are for `SearchedList`.
 */
export const useSearchedList = <Item>({
  getItems,
  getKey,
  typingPause,
  ...options
}: Options<Item>) => {
  const [searchText, delayedText, setSearchText] = useStateWithDelay('', typingPause);
  const list = useInfiniteScroll<Item>({
    ...options,
    getNextItems: (skip, take) => getItems(searchText, skip, take),
    // What is new on top moves the last one of a page on to the next page, too.
    normalizeArray: (items, loaded) => [...arrayToMapById([...items, ...loaded], getKey).values()],
  });
  const {startAnew, reloadItems, updateItems} = list;
  const searchedText = useRef(delayedText);
  useEffect(() => {
    if (searchedText.current !== delayedText) {
      searchedText.current = delayedText;
      startAnew();
    }
  }, [delayedText, startAnew]);
  const listProps = {
    data: list.entityList,
    keyExtractor: getKey,
    isFailed: list.isFailed,
    isProcessing: list.isProcessing,
    isRefreshing: list.isRefreshing,
    onRefresh: reloadItems,
    onEndReached: list.loadNextItems,
    searchText,
    onChangeSearchText: setSearchText,
  };
  return {listProps, startAnew, reloadItems, updateItems};
};
