import {files} from '@/platform/files';
import {guardedFileOperation} from './fileFailures';
import {CACHE_FOLDER_PATH, createFolderInChache, deleteFolderInChache} from './folders';

/** Several components that show one picture at once share one download. */
export const MEMOIZATION_MAX_AGE = 10_000;
export const TEMPORARY_FILE_EXTENSION = 'tmp';

export const generateCacheFilePath = (folderName: string, fileName: string) =>
  `${CACHE_FOLDER_PATH}/${folderName}/${fileName}`;

export const addFileToCache = async (url: string, folderName: string, fileName: string) => {
  await guardedFileOperation(
    `Failed to add file to cache folder name: ${folderName} , file name: ${fileName}`,
    'Failed to add file to cache',
    () => files.download(url, generateCacheFilePath(folderName, fileName)),
  );
};

/** Fails for what is no address. Equal paths on different hosts give equal names. */
export const getFileNameFromUrl = (url: string): string =>
  decodeURIComponent(new URL(url).pathname)
    .toLowerCase()
    .trim()
    .replace('/assets/', '')
    .replace(/[^A-Za-z0-9\-._]/g, '_')
    // Dots alone would name a folder.
    .replace(/^\.*$/, '_');

const recentCalls = new Map<string, Promise<void>>();

/** Downloads a picture into a folder of its own: the folder's former picture goes. */
export const saveImage = (
  folderName: string,
  url: string,
  temporaryFileName: string,
  temporaryFilePath: string,
  filePath: string,
): Promise<void> => {
  const key = [folderName, url, temporaryFileName, temporaryFilePath, filePath].join();
  const recentCall = recentCalls.get(key);
  if (recentCall) {
    return recentCall;
  }
  const save = async () => {
    await deleteFolderInChache(folderName);
    await createFolderInChache(folderName);
    await addFileToCache(url, folderName, temporaryFileName);
    await files.move(temporaryFilePath, filePath);
  };
  const call = save();
  recentCalls.set(key, call);
  setTimeout(() => recentCalls.delete(key), MEMOIZATION_MAX_AGE);
  return call;
};
