import {Asset} from 'expo-media-library';
import type {SaveToGallery} from './types';

export const saveToGallery: SaveToGallery = async path => {
  await Asset.create(path);
};
