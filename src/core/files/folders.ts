import {files} from '@/platform/files';
import {guardedFileOperation} from './fileFailures';

/** Kept until the app deletes what is in it. */
export const DOCUMENT_FOLDER_PATH = files.documentsPath;
/** The phone may empty it when it runs out of space. */
export const CACHE_FOLDER_PATH = files.cachePath;

export const FolderNames = {
  /** Documents: photos and videos just captured, until they are uploaded. */
  MediaTemp: 'mediaTemp',
  /** Documents: media of the open session, kept for offline use. */
  BackupMedia: 'backupMedia',
  /** Caches: backup media while they are downloaded. */
  BackupMediaTemp: 'backupMediaTemp',
  /** Caches: the background picture of the main page. */
  Background: 'background',
  /** Caches: the tenant's banner. */
  Banner: 'banner',
} as const;

const createFolder = (parent: string) => (name: string) =>
  guardedFileOperation(
    `Failed to create folder folder name: ${name}`,
    'Failed to create folder',
    async () => {
      const path = `${parent}/${name}`;
      await files.makeFolder(path);
      return path;
    },
  );

const deleteFolder = (parent: string) => async (name: string) => {
  const isGone = await guardedFileOperation(
    `Failed to delete folder folder name: ${name}`,
    'Failed to delete folder',
    async () => {
      await files.remove(`${parent}/${name}`);
      return true;
    },
  );
  return isGone === true;
};

// Each gives the folder's path, or undefined when it can't be made.
export const createFolderInDocuments = createFolder(DOCUMENT_FOLDER_PATH);
export const createFolderInChache = createFolder(CACHE_FOLDER_PATH);

// Each gives whether the folder is gone.
export const deleteFolderInDocuments = deleteFolder(DOCUMENT_FOLDER_PATH);
export const deleteFolderInChache = deleteFolder(CACHE_FOLDER_PATH);
