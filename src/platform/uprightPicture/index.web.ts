/*
 * Decodes a stored photo, draws it at its full size on a canvas and stores that as a new JPEG
 * under a random name.
 */
import {fileAt, writeFile} from '../files/fileStore.web';
import type {DrawUpright} from './types';

const QUALITY = 0.92;

export const drawUpright: DrawUpright = async path => {
  const picture = await createImageBitmap(await fileAt(path));
  const canvas = new OffscreenCanvas(picture.width, picture.height);
  canvas.getContext('2d')?.drawImage(picture, 0, 0);
  // The canvas has its own pixels by now.
  picture.close();
  const drawn = await canvas.convertToBlob({type: 'image/jpeg', quality: QUALITY});
  const newPath = `file:///caches/upright/${crypto.randomUUID()}.jpg`;
  await writeFile(newPath, out => out.write(drawn));
  return newPath;
};
