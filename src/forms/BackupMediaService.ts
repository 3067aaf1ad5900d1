import {deleteFolderInChache, deleteFolderInDocuments, FolderNames} from '@/core/files/folders';

/** Copies of the media of questions, for work without a network. */
export const BackupMediaService = {
  /** Gives whether all of them are gone. */
  removeFiles: async () => {
    const isTemporaryGone = await deleteFolderInChache(FolderNames.BackupMediaTemp);
    const isBackupGone = await deleteFolderInDocuments(FolderNames.BackupMedia);
    return isTemporaryGone && isBackupGone;
  },
};
