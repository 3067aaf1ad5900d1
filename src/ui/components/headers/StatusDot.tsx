import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

type StatusDotProps = {
  color: string;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel: string;
};

export const StatusDot = ({color, style, accessibilityLabel}: StatusDotProps) => (
  <View
    accessible
    role="img"
    aria-label={accessibilityLabel}
    style={[styles.dot, {backgroundColor: color}, style]}
  />
);

const styles = StyleSheet.create({
  // The thin dark edge keeps a yellow dot visible on white, in the sun too.
  dot: {width: 10, height: 10, borderRadius: 5, borderWidth: 0.5, borderColor: 'rgba(0,0,0,0.25)'},
});
