import {StyleSheet, View, type ViewStyle} from 'react-native';

// Browsers blur what lies behind as well; phones only veil it.
const blurred = {backdropFilter: 'blur(12px)'} as ViewStyle;

/** Lies over its whole parent, and lets what is behind show through without drawing the eye to it. */
export const BlurBackground = ({blurType = 'dark'}: {blurType?: 'dark' | 'light'}) => (
  <View style={[StyleSheet.absoluteFill, blurred, styles[blurType]]} />
);

const styles = StyleSheet.create({
  dark: {backgroundColor: 'rgba(0, 0, 0, 0.7)'},
  light: {backgroundColor: 'rgba(255, 255, 255, 0.3)'},
});
