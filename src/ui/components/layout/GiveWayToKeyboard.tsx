import type {ReactNode} from 'react';
import {StyleSheet, useWindowDimensions, View} from 'react-native';
import {useIsKeyboardShown} from '@/ui/hooks/useIsKeyboardShown';

/** A phone that is held sideways has less. */
export const UPRIGHT_HEIGHT = 450;

type GiveWayToKeyboardProps = {
  /** From this height on, a window has room for the keyboard and the children. */
  roomyHeight?: number;
  children: ReactNode;
};

/** Hides its children while they would push the text that the user writes out of sight. They keep their state. */
export const GiveWayToKeyboard = ({
  roomyHeight = UPRIGHT_HEIGHT,
  children,
}: GiveWayToKeyboardProps) => {
  const {height} = useWindowDimensions();
  const isCrowded = useIsKeyboardShown() && height < roomyHeight;
  return <View style={isCrowded && styles.hidden}>{children}</View>;
};

const styles = StyleSheet.create({hidden: {display: 'none'}});
