import {isWebPage} from '@/core/api/isWebPage';
import {
  CACHE_FOLDER_PATH,
  createFolderInChache,
  createFolderInDocuments,
  DOCUMENT_FOLDER_PATH,
  deleteFolderInChache,
  deleteFolderInDocuments,
  FolderNames,
} from '@/core/files/folders';
import {getFileNameFromUrl} from '@/core/files/pictureCache';
import {files} from '@/platform/files';

/** Where the copy of a picture lies, if there is one. Another query or host makes no other picture. */
export const getCopyPath = (address: string) =>
  `${DOCUMENT_FOLDER_PATH}/${FolderNames.BackupMedia}/${getFileNameFromUrl(address)}`;

/** What isn't whole yet lies elsewhere, so that a copy is never half a picture. */
const getDownloadPath = (address: string) =>
  `${CACHE_FOLDER_PATH}/${FolderNames.BackupMediaTemp}/${getFileNameFromUrl(address)}`;

/** A hotspot or a filter answers in the store's place. Its page would stay, as a copy is never renewed. */
const holdsWebPage = async (path: string) => {
  const block = await files.readBlock(path, 0, 100);
  const bytes = block instanceof Uint8Array ? block : new Uint8Array(await block.arrayBuffer());
  const text = String.fromCharCode(...bytes);
  // A drawing can begin like one.
  return isWebPage(text) && (/html/i.test(text) || !path.endsWith('.svg'));
};

/** Copies the pictures that explain questions, for work without a network. */
class BackupMediaServiceClass {
  private isStarted = false;
  /** The end of the last batch: the next one begins there. */
  private lastBatch: Promise<void> = Promise.resolve();
  private downloads = new AbortController();

  start() {
    this.isStarted = true;
    this.lastBatch = Promise.resolve();
  }

  /** Ends what is under way. Copies stay. */
  reset() {
    this.lastBatch = Promise.resolve();
    this.downloads.abort();
    this.downloads = new AbortController();
  }

  stop() {
    this.isStarted = false;
    this.reset();
    void this.removeFiles();
  }

  /** Gives whether all of them are gone. */
  async removeFiles() {
    const isTemporaryGone = await deleteFolderInChache(FolderNames.BackupMediaTemp);
    const isBackupGone = await deleteFolderInDocuments(FolderNames.BackupMedia);
    return isTemporaryGone && isBackupGone;
  }

  addFiles(addresses: string[]) {
    if (this.isStarted) {
      const {signal} = this.downloads;
      this.lastBatch = this.lastBatch.then(() => this.backup([...new Set(addresses)], signal));
    }
  }

  private async backup(addresses: string[], signal: AbortSignal) {
    if (signal.aborted) {
      return;
    }
    await createFolderInDocuments(FolderNames.BackupMedia);
    await createFolderInChache(FolderNames.BackupMediaTemp);
    await Promise.all(addresses.map(address => this.copy(address, signal)));
  }

  /** What fails is tried again with the next load of the forms. */
  private async copy(address: string, signal: AbortSignal) {
    try {
      const copyPath = getCopyPath(address);
      if (await files.exists(copyPath)) {
        return;
      }
      const downloadPath = getDownloadPath(address);
      await files.download(address, downloadPath, {signal});
      if ((await holdsWebPage(downloadPath)) || signal.aborted) {
        await files.remove(downloadPath);
      } else {
        await files.move(downloadPath, copyPath);
      }
    } catch (failure) {
      console.warn('A picture was not copied', (failure as Error).message);
    }
  }
}

export const BackupMediaService = new BackupMediaServiceClass();
