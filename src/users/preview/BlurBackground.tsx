import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

type BlurBackgroundProps = {
  blurType?: 'dark' | 'light';
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

// Browsers blur what lies behind as well; phones only veil it.
const blurred = {backdropFilter: 'blur(12px)'} as ViewStyle;

/** Lets what lies behind show through without drawing the eye to it. */
export const BlurBackground = ({blurType = 'dark', style, children}: BlurBackgroundProps) => (
  <View style={[styles.area, blurred, styles[blurType], style]}>{children}</View>
);

const styles = StyleSheet.create({
  area: {overflow: 'hidden'},
  dark: {backgroundColor: 'rgba(0, 0, 0, 0.7)'},
  light: {backgroundColor: 'rgba(255, 255, 255, 0.3)'},
});
