import type {ReactElement} from 'react';
import {FlatList, ScrollView, StyleSheet, View} from 'react-native';
import {ClearButton} from '@/ui/components/buttons';
import Text from '@/ui/components/display/Text';
import {Spinner} from '@/ui/components/layout/Spinner';
import {type RowLook, TableRow} from './TableRow';

type TableProps<Item, Value> = RowLook<Value> & {
  data: readonly Item[];
  /** Stays above the rows, and moves sideways with them. */
  tableHeader?: ReactElement;
  /** Draws a whole row: what tells how rows and cells look is not used then. */
  renderRow?: (row: {item: Item; index: number}) => ReactElement;
  /** The values of a row; the item itself when left out. */
  formatRowData?: (item: Item) => readonly Value[];
  rowKeyExtractor?: (item: Item) => string;
  onScrollToEnd?: () => void;
  isLoading?: boolean;
  /** After a failure: the next rows come when the user asks for them. */
  onRetry?: () => void;
  emptyTableText?: string;
};

/** A table as wide as it needs to be: it scrolls sideways where there is less room. */
const TableContainer = <Item, Value>({
  data,
  tableHeader,
  renderRow,
  formatRowData = item => item as unknown as readonly Value[],
  rowKeyExtractor,
  onScrollToEnd,
  isLoading = false,
  onRetry,
  emptyTableText,
  ...rowLook
}: TableProps<Item, Value>) => {
  const isEmpty = data.length === 0;
  const isEmptyTableTextVisible = !isLoading && Boolean(emptyTableText) && isEmpty;
  return (
    <View role="table" style={styles.area}>
      <ScrollView
        horizontal
        style={isEmptyTableTextVisible ? styles.asHighAsNeeded : styles.area}
        contentContainerStyle={styles.table}
      >
        {tableHeader}
        <FlatList
          data={data}
          keyExtractor={(item, index) => rowKeyExtractor?.(item) ?? String(index)}
          renderItem={({item, index}) =>
            renderRow?.({item, index}) ?? <TableRow {...rowLook} data={formatRowData(item)} />
          }
          onEndReached={onScrollToEnd}
          onEndReachedThreshold={0.5}
          ListFooterComponent={
            isLoading ? <Spinner /> : onRetry && <ClearButton title="Retry" onPress={onRetry} />
          }
          contentContainerStyle={isEmpty && styles.centered}
        />
      </ScrollView>
      {isEmptyTableTextVisible && (
        <View style={styles.emptyArea}>
          <Text style={styles.emptyText}>{emptyTableText}</Text>
        </View>
      )}
    </View>
  );
};

export default TableContainer;

const styles = StyleSheet.create({
  area: {flex: 1},
  asHighAsNeeded: {flexGrow: 0},
  table: {flexDirection: 'column', minWidth: '100%'},
  centered: {flexGrow: 1, justifyContent: 'center'},
  emptyArea: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  emptyText: {fontSize: 16, color: '#000'},
});
