import {Accuracy, getCurrentPositionAsync, getLastKnownPositionAsync} from 'expo-location';
import {Platform} from 'react-native';
import type {GetPosition} from './types';

/** Metres. A phone may know itself only by the mast that it is connected to. */
const KNOWN_WELL = 100;

/** For less Android asks only the networks around, which tell nothing in a dead spot. */
const accuracy = Platform.OS === 'android' ? Accuracy.High : Accuracy.Balanced;

/** A phone whose position is switched off counts as one that can't tell: Android would ask each time. */
export const getPosition: GetPosition = async (maxAge = 0) =>
  (maxAge > 0 && (await getLastKnownPositionAsync({maxAge, requiredAccuracy: KNOWN_WELL}))) ||
  getCurrentPositionAsync({accuracy, mayShowUserSettingsDialog: false});
