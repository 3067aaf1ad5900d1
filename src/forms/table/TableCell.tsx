import {memo, type ReactNode} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';
import Text from '@/ui/components/display/Text';

export type TableCellProps = {
  data?: ReactNode;
  /** In place of the data. */
  children?: ReactNode;
  cellStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export const TableCell = memo(({data, children, cellStyle, textStyle}: TableCellProps) => (
  <View role="cell" style={[styles.cell, cellStyle]}>
    {children ?? <Text style={[styles.text, textStyle]}>{data}</Text>}
  </View>
));

const styles = StyleSheet.create({
  cell: {alignItems: 'center', justifyContent: 'center'},
  text: {textAlign: 'center', fontWeight: '200'},
});
