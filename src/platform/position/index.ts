import {getCurrentPositionAsync} from 'expo-location';
import type {GetPosition} from './types';

/** A phone whose position is switched off counts as one that can't tell: Android would ask each time. */
export const getPosition: GetPosition = () =>
  getCurrentPositionAsync({mayShowUserSettingsDialog: false});
