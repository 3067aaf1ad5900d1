import {Fragment, memo, type ReactElement, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {TableCell, type TableCellProps} from './TableCell';

export type RowLook<Value = unknown> = Pick<TableCellProps, 'cellStyle' | 'textStyle'> & {
  rowStyle?: StyleProp<ViewStyle>;
  /** What a cell shows of its value; the value itself when left out. */
  formatCellData?: (value: Value) => ReactNode;
  cellKeyExtractor?: (value: Value) => string;
  /** Draws a whole cell. */
  renderCell?: (cell: {item: Value; index: number}) => ReactElement;
};

type TableRowProps<Value> = RowLook<Value> & {
  data: readonly Value[];
  rowFirstElement?: ReactNode;
  rowLastElement?: ReactNode;
};

const Row = <Value,>({
  data,
  rowFirstElement,
  rowLastElement,
  formatCellData = value => value as ReactNode,
  cellKeyExtractor,
  renderCell,
  rowStyle,
  cellStyle,
  textStyle,
}: TableRowProps<Value>) => (
  <View role="row" style={[styles.row, rowStyle]}>
    {rowFirstElement}
    {/* What isn't a list has no cells. */}
    {(Array.isArray(data) ? (data as Value[]) : []).map((item, index) => (
      <Fragment key={cellKeyExtractor?.(item) ?? index}>
        {renderCell?.({item, index}) ?? (
          <TableCell data={formatCellData(item)} cellStyle={cellStyle} textStyle={textStyle} />
        )}
      </Fragment>
    ))}
    {rowLastElement}
  </View>
);

export const TableRow = memo(Row) as typeof Row;

const styles = StyleSheet.create({row: {flexDirection: 'row'}});
