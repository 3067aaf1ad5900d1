import type {ComponentProps, ReactNode} from 'react';
import {Keyboard, StyleSheet, View} from 'react-native';
import {
  APP_DEFAULT_ERROR_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import {PullToRefresh} from '@/platform/pullToRefresh';
import {useOffline} from '@/ui/hooks/useOffline';
import {ErrorMessageWithRetry} from '../errors/ErrorMessageWithRetry';
import {SearchBox} from '../inputs/SearchBox';
import {EmptyListText} from './EmptyListText';
import {ListFooter} from './ListFooter';
import {RowList} from './RowList';

export type SearchedListProps<Item> = Omit<
  ComponentProps<typeof RowList<Item>>,
  'refreshControl' | 'onRefresh' | 'ListEmptyComponent' | 'ListFooterComponent'
> & {
  searchText: string;
  onChangeSearchText: (text: string) => void;
  placeholder?: string;
  /** Stands at the end of the search field. */
  besideSearch?: ReactNode;
  emptyText: string;
  /** The last page that was asked for did not come. */
  isFailed: boolean;
  isProcessing: boolean;
  isRefreshing: boolean;
  /** Quietly, it shows as any other load, not as a pull. */
  onRefresh: (isQuiet?: boolean) => void;
  /** Something lies over the lower edge: the last row can be scrolled clear of it. */
  hasCornerButton?: boolean;
};

/**
 * A search field above what was found, page by page. It says that there is nothing only once the service has
 * said so.
 */
export const SearchedList = <Item,>({
  searchText,
  onChangeSearchText,
  placeholder,
  besideSearch,
  emptyText,
  isFailed,
  isProcessing,
  isRefreshing,
  onRefresh,
  hasCornerButton,
  ...list
}: SearchedListProps<Item>) => {
  const {isOfflineMode} = useOffline();
  const isLoading = isProcessing && !isRefreshing;
  const failure = isOfflineMode
    ? UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK
    : APP_DEFAULT_ERROR_MESSAGE;
  const empty = isFailed ? (
    <ErrorMessageWithRetry message={failure} onRety={() => onRefresh(true)} />
  ) : (
    <EmptyListText text={emptyText} />
  );
  return (
    <>
      <View style={styles.top}>
        <SearchBox
          value={searchText}
          onChangeText={onChangeSearchText}
          placeholder={placeholder}
          style={styles.search}
        />
        {besideSearch}
      </View>
      <PullToRefresh isRefreshing={isRefreshing} onRefresh={() => onRefresh()}>
        {refreshControl => (
          <RowList
            {...list}
            refreshControl={refreshControl}
            ListEmptyComponent={isLoading ? undefined : empty}
            ListFooterComponent={
              <View style={hasCornerButton && styles.underButton}>
                <ListFooter isLoading={isLoading} />
              </View>
            }
            automaticallyAdjustKeyboardInsets
            keyboardShouldPersistTaps="handled"
            // In browsers `keyboardDismissMode` takes the focus at each letter that scrolls the list.
            onScrollBeginDrag={Keyboard.dismiss}
          />
        )}
      </PullToRefresh>
    </>
  );
};

const styles = StyleSheet.create({
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
  },
  search: {flex: 1},
  underButton: {paddingBottom: 40},
});
