import {Directory, File, Paths} from 'expo-file-system';
import {files} from '../files';
import type {PickedFile} from './types';

/** Where the picker puts a copy of all that it hands over. */
const folder = new Directory(Paths.cache, 'ImagePicker');
/** Where Android's camera writes to (see `scripts/phoneBuild/androidScreen.js`). */
const cameraFolder = new Directory(Paths.document, 'ImagePicker');
/** Where an iPhone's camera keeps a film until its user accepts it. Other things lie there, too. */
const filmFolder = new Directory(Paths.document, '../tmp');

const filesIn = (place: Directory) =>
  place.exists ? place.list().filter(entry => entry instanceof File) : [];

export const cameraFiles = () => [
  ...filesIn(cameraFolder),
  ...filesIn(folder),
  ...filesIn(filmFolder).filter(({uri}) => /\.mov$/i.test(uri)),
];

/** Gives the way to find the files that come from now on. */
export const awaitFiles = (place = folder) => {
  const known = new Set(filesIn(place).map(({uri}) => uri));
  return () => filesIn(place).filter(({uri}) => !known.has(uri));
};

export const toCapture = ({uri, name}: File): PickedFile => ({
  path: uri,
  name,
  mime: /\.(mp4|mov)$/i.test(uri) ? 'video/mp4' : 'image/jpeg',
});

const remove = ({uri}: File) => files.remove(uri).catch(error => console.warn(error));

/**
 * Android's picker would copy a film, for which a phone may have no room, and lose it then. So it finds an empty file to
 * copy, and only tells whether the user has cancelled: what counts is the camera's own file.
 */
export const takeOriginal = async (take: () => Promise<PickedFile | null>) => {
  const newOriginals = awaitFiles(cameraFolder);
  const newCopies = awaitFiles();
  const taking = take();
  const isCancelled = (await taking.catch(() => undefined)) === null;
  const [original] = newOriginals();
  if (!original) {
    return taking;
  }
  for (const copy of newCopies().filter(({size}) => size === 0)) {
    await remove(copy);
  }
  if (original.size > 0 && !isCancelled) {
    return toCapture(original);
  }
  await remove(original);
  if (await taking) {
    throw new Error('The camera has left no picture');
  }
  return null;
};
