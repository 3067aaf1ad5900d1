import {ImageManipulator, SaveFormat} from 'expo-image-manipulator';
import type {DrawUpright} from './types';

const QUALITY = 0.92;

export const drawUpright: DrawUpright = async path => {
  const drawing = ImageManipulator.manipulate(path);
  try {
    const picture = await drawing.renderAsync();
    try {
      const {uri} = await picture.saveAsync({format: SaveFormat.JPEG, compress: QUALITY});
      return uri;
    } finally {
      picture.release();
    }
  } finally {
    // Each holds a photo's pixels, 50 MB and more: a row of photos would end the app.
    drawing.release();
  }
};
