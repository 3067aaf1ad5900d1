import {format} from 'date-fns/format';
import {call, put} from 'typed-redux-saga';
import {appError} from '@/core/actions/appActions';
import {toError} from '@/core/store/workflows';
import {files} from '@/platform/files';
import {saveToGallery} from '@/platform/gallery';
import {drawUpright} from '@/platform/uprightPicture';
import {copyTags, getOrientation, readTags, saveExifData} from './pictureTags';

type Position = {latitude: number; longitude: number} | null;

/** Writes into a photo when and where it was taken. One that can't be written to stays as it is. */
export function* updateFileMetadata(path: string, position: Position) {
  try {
    yield* call(saveExifData, path, {
      DateTimeOriginal: format(new Date(), 'yyyy:MM:dd HH:mm:ss'),
      Latitude: position?.latitude,
      Longitude: position?.longitude,
    });
  } catch (thrown) {
    yield* put(appError({name: 'SaveExifData', message: toError(thrown).message}));
  }
}

/**
 * Phones store photos as the sensor saw them, with a tag that says how to turn them. Not everybody
 * who shows a page reads it, so the pixels are turned. An upright photo stays as it was taken.
 */
export const rotateImage = async (path: string) => {
  if (!/\.jpe?g$/i.test(path)) {
    return;
  }
  try {
    const tags = await readTags(path);
    if (getOrientation(tags) !== 1) {
      const upright = await drawUpright(path);
      await copyTags(upright, tags);
      await files.move(upright, path);
    }
  } catch (thrown) {
    console.warn('RotateImage', thrown);
  }
};

// What the user has taken stays his, whatever becomes of the upload.
const saveToCameraRoll = (name: string) => async (path: string) => {
  try {
    await saveToGallery(path);
  } catch (thrown) {
    console.warn(name, thrown);
  }
};
export const saveImageToCameraRoll = saveToCameraRoll('SaveImageToCameraRoll');
export const saveVideoToCameraRoll = saveToCameraRoll('saveVideoToCameraRoll');
