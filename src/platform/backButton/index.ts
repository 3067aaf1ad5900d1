/*
 * Passes listeners to React Native, which asks the newest first and stops at the first true.
 */
import {BackHandler} from 'react-native';
import type {OnBackPress, SetDefaultBack} from './types';

export const onBackPress: OnBackPress = listener => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
  return () => subscription.remove();
};

export const setDefaultBack: SetDefaultBack = () => undefined;
