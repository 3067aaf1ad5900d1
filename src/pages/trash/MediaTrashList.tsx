/*
 * Draws the trash as one scrolling list: the given header, then the deleted pages in one or more
 * columns. It holds no state; the caller picks the pages of the current folder and decides which
 * are disabled. When there are no pages, the loading state decides what stands in their place.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ContentPage} from '@/core/records/page';
import {ErrorMessageWithRetry} from '@/ui/components/errors';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {RowList} from '@/ui/components/layout/RowList';
import {Spinner} from '@/ui/components/layout/Spinner';
import type {MediaTrashBinState} from './mediaTrashBinReducer';
import {PageTrashBinItem} from './PageTrashBinItem';

type MediaTrashListProps = {
  header: ReactNode;
  pages: ContentPage[];
  pagesAre: MediaTrashBinState['pagesAre'];
  numColumns: number;
  isDisabled: (page: ContentPage) => boolean;
  openActionSheet: (page: ContentPage) => void;
};

/**
 * Keyed by pagesAre, so a new loading state needs an entry here. Before the first request pagesAre
 * is undefined and counts as 'awaited', which shows the spinner instead of calling the trash empty
 * too early.
 */
const emptyLists = {
  awaited: <Spinner />,
  known: <EmptyListText text="There is no media" />,
  unavailable: (
    <ErrorMessageWithRetry message="The trash couldn't be loaded. It needs a network." />
  ),
};

/**
 * List keys have to be strings, while page ids are numbers.
 */
const getKey = ({pageId}: ContentPage) => String(pageId);

export const MediaTrashList = ({
  header,
  pages,
  pagesAre,
  numColumns,
  isDisabled,
  openActionSheet,
}: MediaTrashListProps) => (
  <RowList
    data={pages}
    keyExtractor={getKey}
    numColumns={numColumns}
    renderItem={({item}) => (
      <PageTrashBinItem
        page={item}
        isDisabled={isDisabled(item)}
        openActionSheet={openActionSheet}
      />
    )}
    ListHeaderComponent={<View style={styles.header}>{header}</View>}
    ListEmptyComponent={emptyLists[pagesAre ?? 'awaited']}
  />
);

const styles = StyleSheet.create({header: {paddingHorizontal: 16, paddingTop: 10}});
