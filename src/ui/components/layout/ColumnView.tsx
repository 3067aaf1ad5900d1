import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

type ColumnViewProps = {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Keeps lines readable on wide screens: the column never grows beyond 600 points. */
export const ColumnView = ({children, style, containerStyle}: ColumnViewProps) => (
  <View style={[styles.area, containerStyle]}>
    <View style={[styles.column, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center'},
  column: {flex: 1, width: '100%', maxWidth: 600},
});
