import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import type {DrawUpright} from './types';

const QUALITY = 0.92;

export const drawUpright: DrawUpright = async path => {
  const picture = await ImageManipulator.manipulate(path).renderAsync();
  const {uri} = await picture.saveAsync({format: SaveFormat.JPEG, compress: QUALITY});
  return uri;
};
