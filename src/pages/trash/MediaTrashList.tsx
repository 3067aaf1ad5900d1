import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import type {ContentPage} from '@/core/records/page';
import {EmptyListText} from '@/ui/components/layout/EmptyListText';
import {RowList} from '@/ui/components/layout/RowList';
import {PageTrashBinItem} from './PageTrashBinItem';

type MediaTrashListProps = {
  header: ReactNode;
  pages: ContentPage[];
  numColumns: number;
  isDisabled: (page: ContentPage) => boolean;
  openActionSheet: (page: ContentPage) => void;
};

const getKey = ({pageId}: ContentPage) => String(pageId);

export const MediaTrashList = ({
  header,
  pages,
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
    ListEmptyComponent={<EmptyListText text="There is no media" />}
  />
);

const styles = StyleSheet.create({header: {paddingHorizontal: 16, paddingTop: 10}});
