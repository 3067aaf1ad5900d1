/*
 * Stacks its children on white at full width. Because the content may grow, a few children stand
 * centred while many can still scroll.
 */
import type {ReactNode} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

/** Several states of a control below each other. */
export const Column = ({children}: {children: ReactNode}) => (
  <ScrollView style={styles.area} contentContainerStyle={styles.column}>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  area: {width: '100%', backgroundColor: '#fff'},
  column: {flexGrow: 1, justifyContent: 'center', gap: 12, padding: 16},
});
