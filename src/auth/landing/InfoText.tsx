import {StyleSheet, Text, type TextProps} from 'react-native';

/** The calm grey text of the screens that explain something. */
export const InfoText = ({style, ...props}: TextProps) => (
  <Text {...props} style={[styles.text, style]} />
);

const styles = StyleSheet.create({
  text: {fontSize: 16, color: '#575757', marginBottom: 10},
});
