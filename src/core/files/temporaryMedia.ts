import {files} from '@/platform/files';
import {guardedFileOperation} from './fileFailures';
import {DOCUMENT_FOLDER_PATH, FolderNames} from './folders';

const folder = `${DOCUMENT_FOLDER_PATH}/${FolderNames.MediaTemp}`;

/** "scan.pdf", or "scan-2.pdf" where another file that waits for upload has that name. */
const findFreePath = async (name: string) => {
  const [, stem, extension] = name.match(/^(.+?)(\.[^.]*)?$/s) ?? [];
  let path = `${folder}/${name}`;
  for (let number = 2; await files.exists(path); number++) {
    path = `${folder}/${stem}-${number}${extension ?? ''}`;
  }
  return path;
};

let lastMove: Promise<unknown> = Promise.resolve();

/**
 * Keeps a captured or picked file until it is uploaded. Gives its new path, or null when it can't
 * be moved.
 */
export const moveFileToDocuments = async (path: string): Promise<string | null> => {
  const move = async () => {
    const name = path.split(/[/\\]/).at(-1);
    if (!name) {
      throw new Error('The path names no file');
    }
    await files.makeFolder(folder);
    const newPath = await findFreePath(name);
    // What a picker or the camera gives can be an address of the system: it can only be copied.
    await (path.startsWith('file://') ? files.move : files.copy)(path, newPath);
    return newPath;
  };
  // One after the other, or two files of one name would both find it free.
  const moved = lastMove.then(() =>
    guardedFileOperation(
      `Failed to move file to document file path: ${path}`,
      'Failed to move file to document',
      move,
    ),
  );
  lastMove = moved;
  return (await moved) ?? null;
};

/** Deletes only what the app itself put aside for upload, never a picture of the user's gallery. */
export const removeTempFile = async (path: string) => {
  if (path.includes(FolderNames.MediaTemp)) {
    await guardedFileOperation(
      `Failed to remove file from temp file path: ${path}`,
      'Failed to remove file from temp',
      () => files.remove(path),
    );
  }
};
