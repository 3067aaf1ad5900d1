import {File, Paths} from 'expo-file-system';
import {Asset} from 'expo-media-library';
import {Platform} from 'react-native';
import type {SaveToGallery} from './types';

/** In bytes, for what is taken and answered next. */
const KEPT_FREE = 100 * 1024 * 1024;

export const saveToGallery: SaveToGallery = async path => {
  // Android leaves half a copy where the phone is full, hidden for a week: nothing more could be kept then.
  if (Platform.OS === 'android' && Paths.availableDiskSpace < new File(path).size + KEPT_FREE) {
    throw new Error('The phone has no room for a copy');
  }
  await Asset.create(path);
};
