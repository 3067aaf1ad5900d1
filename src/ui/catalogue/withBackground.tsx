/*
 * Lays a story on an area that fills its parent, in the given colour.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

export const withBackground = (story: ReactNode, backgroundColor: string) => (
  <View style={[styles.area, {backgroundColor}]}>{story}</View>
);

const styles = StyleSheet.create({area: {flex: 1}});
