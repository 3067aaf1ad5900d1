import {StyleSheet} from 'react-native';

export const veils = StyleSheet.create({
  dark: {...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.7)'},
  light: {...StyleSheet.absoluteFill, backgroundColor: 'rgba(255, 255, 255, 0.3)'},
});
