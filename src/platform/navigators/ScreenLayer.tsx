import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

type ScreenLayerProps = {isInFront: boolean; style?: StyleProp<ViewStyle>; children: ReactNode};

/** A screen behind another one stays as it is, unseen: also scrolled to where the user was. */
export const ScreenLayer = ({isInFront, style, children}: ScreenLayerProps) => (
  <View aria-hidden={!isInFront} style={[styles.screen, style, !isInFront && styles.covered]}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: {...StyleSheet.absoluteFill, backgroundColor: '#fff'},
  covered: {visibility: 'hidden'} as ViewStyle,
});
