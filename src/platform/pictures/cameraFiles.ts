import {Directory, File, Paths} from 'expo-file-system';
import {AppState, Platform} from 'react-native';
import type {PickedFile} from './types';

/** Where the picker lets Android's camera write to, and copies everything to. */
const folder = new Directory(Paths.cache, 'ImagePicker');

export const cameraFiles = () =>
  folder.exists ? folder.list().filter(entry => entry instanceof File) : [];

/** Gives the way to find those that come from now on. */
export const awaitFiles = () => {
  const known = new Set(cameraFiles().map(({uri}) => uri));
  return () => cameraFiles().filter(({uri}) => !known.has(uri));
};

export const toCapture = ({uri}: File): PickedFile => ({
  path: uri,
  mime: /\.(mp4|mov)$/i.test(uri) ? 'video/mp4' : 'image/jpeg',
});

/** Before Android 8 a file only gets another name by a copy. */
const canRename = Platform.OS === 'android' && Platform.Version >= 26;

/**
 * Android's picker copies what the camera took and removes the original, even when there was no room
 * for the copy: a film would be gone. Under another name the original stays, and that needs no room. A
 * copy that has begun goes on all the same; if it couldn't begin, the original does as well.
 */
export const keepingOriginal = async (take: () => Promise<PickedFile | null>) => {
  if (!canRename) {
    return take();
  }
  const newFiles = awaitFiles();
  let original: File | undefined;
  let kept: File | undefined;
  const subscription = AppState.addEventListener('change', state => {
    if (state === 'background') {
      // The camera lies over the app, and only its own file is there.
      original ??= newFiles()[0];
    } else if (original?.size && !kept) {
      try {
        original.rename(`kept-${original.name}`);
        kept = original;
      } catch (error) {
        console.warn('The camera has removed its file', error);
      }
    }
  });
  try {
    const taken = await take();
    // A phone that runs out of room empties its caches.
    if (kept?.exists) {
      kept.delete();
    }
    return taken;
  } catch (error) {
    if (!kept?.exists) {
      throw error;
    }
    for (const file of newFiles()) {
      // What there is of the copy takes the room that the upload needs.
      if (file.uri !== kept.uri) {
        file.delete();
      }
    }
    return toCapture(kept);
  } finally {
    subscription.remove();
  }
};
