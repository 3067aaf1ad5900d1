import {type ReactElement, useMemo} from 'react';
import {FlatList, ScrollView, StyleSheet, useWindowDimensions, View} from 'react-native';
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
  emptyTableText?: string;
};

/** A table as wide as it needs to be: it scrolls sideways where the window is narrower. */
const TableContainer = <Item, Value>({
  data,
  tableHeader,
  renderRow,
  formatRowData = item => item as unknown as readonly Value[],
  rowKeyExtractor,
  onScrollToEnd,
  isLoading = false,
  emptyTableText,
  ...rowLook
}: TableProps<Item, Value>) => {
  const {width: tableWidth} = useWindowDimensions();
  const isEmpty = data.length === 0;
  const isEmptyTableTextVisible = !isLoading && Boolean(emptyTableText) && isEmpty;
  const contentStyle = useMemo(() => [styles.table, {minWidth: tableWidth}], [tableWidth]);
  return (
    <View role="table" style={styles.area}>
      <ScrollView
        horizontal
        style={isEmptyTableTextVisible ? styles.asHighAsNeeded : styles.area}
        contentContainerStyle={contentStyle}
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
          ListFooterComponent={isLoading ? <Spinner /> : undefined}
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
  table: {flexDirection: 'column'},
  centered: {flexGrow: 1, justifyContent: 'center'},
  emptyArea: {flex: 1, alignItems: 'center', justifyContent: 'center'},
  emptyText: {fontSize: 16, color: '#000'},
});
