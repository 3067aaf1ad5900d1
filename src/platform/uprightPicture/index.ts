import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import {Platform} from 'react-native';
import {files} from '../files';
import type {DrawUpright} from './types';

const QUALITY = 0.92;

/** On a full phone Android keeps the beginning of the picture, and takes it for saved. */
const isCut = async (path: string) => {
  if (Platform.OS !== 'android') {
    return false;
  }
  const size = await files.size(path);
  const end = (await files.readBlock(path, Math.max(size - 2, 0), size)) as Uint8Array;
  return end[0] !== 0xff || end[1] !== 0xd9;
};

export const drawUpright: DrawUpright = async path => {
  const drawing = ImageManipulator.manipulate(path);
  try {
    const picture = await drawing.renderAsync();
    try {
      const {uri} = await picture.saveAsync({format: SaveFormat.JPEG, compress: QUALITY});
      if (await isCut(uri)) {
        await files.remove(uri);
        throw new Error('The phone has no room for the picture');
      }
      return uri;
    } finally {
      picture.release();
    }
  } finally {
    // Each holds a photo's pixels, 50 MB and more: a row of photos would end the app.
    drawing.release();
  }
};
