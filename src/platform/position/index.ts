import {getCurrentPositionAsync} from 'expo-location';
import type {GetPosition} from './types';

export const getPosition: GetPosition = async () => {
  const {coords, timestamp} = await getCurrentPositionAsync();
  const {latitude, longitude, altitude, accuracy} = coords;
  return {latitude, longitude, altitude, accuracy, timestamp};
};
