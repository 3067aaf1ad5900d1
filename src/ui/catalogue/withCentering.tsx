/*
 * Puts a story in the middle of the space it gets, on both axes.
 */
import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

export const withCentering = (story: ReactNode) => <View style={styles.area}>{story}</View>;

const styles = StyleSheet.create({
  area: {flex: 1, alignItems: 'center', justifyContent: 'center'},
});
