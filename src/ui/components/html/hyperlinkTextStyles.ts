import {StyleSheet} from 'react-native';

export const hyperlinkTextStyles = StyleSheet.create({
  linkText: {textDecorationLine: 'underline', fontWeight: 'bold'},
});
