import {saveState, saveStateSurely} from '@/core/store/saveState';
import {files} from '@/platform/files';
import {guardedFileOperation} from './fileFailures';
import {DOCUMENT_FOLDER_PATH, FolderNames} from './folders';

const folder = `${DOCUMENT_FOLDER_PATH}/${FolderNames.MediaTemp}`;

/** Of files that are on their way there. */
const takenPaths = new Set<string>();

const take = async (path: string) => {
  // Asked twice: another file may have taken it while the disk answered.
  const isTaken = takenPaths.has(path) || (await files.exists(path)) || takenPaths.has(path);
  if (!isTaken) {
    takenPaths.add(path);
  }
  return !isTaken;
};

/** "scan.pdf", or "scan-2.pdf" where another file that waits for upload has that name. */
const takeFreePath = async (name: string) => {
  const [, stem, extension] = name.match(/^(.+?)(\.[^.]*)?$/s) ?? [];
  let path = `${folder}/${name}`;
  for (let number = 2; !(await take(path)); number++) {
    path = `${folder}/${stem}-${number}${extension ?? ''}`;
  }
  return path;
};

/** How phones and browsers say that there is no room left. */
export const isDiskFull = (failure: unknown) =>
  /ENOSPC|no space|out of space|quota|disk is full/i.test(String(failure));

const nameOf = (path: string) => path.split(/[/\\]/).at(-1);

/** Where a captured file lies when the app has ended before its page was saved. */
export const findCaptured = async (path: string) => {
  for (const place of [path, `${folder}/${nameOf(path)}`]) {
    if (await files.exists(place)) {
      return place;
    }
  }
  return null;
};

/**
 * Keeps a captured or picked file until it is uploaded, and gives its new path. One that can't be
 * kept stays where it is and can go up from there.
 */
export const keepForUpload = async (
  path: string,
  {isPicked = false} = {},
): Promise<{path: string; isDiskFull: boolean}> => {
  if (path.startsWith(`${folder}/`)) {
    // An app that ended had got that far.
    return {path, isDiskFull: false};
  }
  let isFull = false;
  const keep = async () => {
    const name = nameOf(path);
    if (!name) {
      throw new Error('The path names no file');
    }
    await files.makeFolder(folder);
    const newPath = await takeFreePath(name);
    try {
      // What is picked may be the user's own file, or an address of the system. Mostly the picker has put a copy
      // aside for the app alone: Android may have no room for another one.
      const canMove = path.startsWith(isPicked ? files.cachePath : 'file://');
      await (canMove ? files.move : files.copy)(path, newPath);
    } catch (failure) {
      isFull = isDiskFull(failure);
      await files.remove(newPath);
      throw failure;
    } finally {
      takenPaths.delete(newPath);
    }
    return newPath;
  };
  // A photo that was just taken doesn't wait until a long film is copied.
  const newPath = await guardedFileOperation(
    `Failed to move file to document file path: ${path}`,
    'Failed to move file to document',
    keep,
  );
  const ownPath = path.includes('://') || path.startsWith('blob:') ? path : `file://${path}`;
  return {path: newPath ?? ownPath, isDiskFull: isFull};
};

/**
 * Deletes only what the app itself put aside for upload, never a picture of the user's gallery.
 *
 * The disk must know first that nothing waits for the file any more. An app that ends in between would
 * find its page waiting again, and never be able to send it.
 */
export const removeTempFile = async (path: string) => {
  if (!path.includes(FolderNames.MediaTemp)) {
    return;
  }
  const isForgotten = await saveStateSurely();
  await guardedFileOperation(
    `Failed to remove file from temp file path: ${path}`,
    'Failed to remove file from temp',
    () => files.remove(path),
  );
  if (!isForgotten) {
    // Now there is room for it.
    await saveState();
  }
};
