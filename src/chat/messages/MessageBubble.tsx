import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

type MessageBubbleProps = {
  color: string;
  /** On which side the bubble points to its author. */
  tail?: 'left' | 'right';
  children: ReactNode;
};

export const MessageBubble = ({color, tail, children}: MessageBubbleProps) => (
  <View style={styles.row}>
    {tail && <View style={[styles.tail, styles[tail], {borderTopColor: color}]} />}
    <View style={[styles.bubble, {backgroundColor: color}]}>{children}</View>
  </View>
);

const TAIL_SIZE = 15;

const styles = StyleSheet.create({
  row: {paddingHorizontal: 10, maxWidth: '100%'},
  bubble: {minWidth: 150, borderRadius: 5},
  // Two borders of one corner make a triangle.
  tail: {
    position: 'absolute',
    top: 0,
    width: 0,
    height: 0,
    borderTopWidth: TAIL_SIZE,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  left: {left: 3, borderLeftWidth: TAIL_SIZE},
  right: {right: 3, borderRightWidth: TAIL_SIZE},
});
