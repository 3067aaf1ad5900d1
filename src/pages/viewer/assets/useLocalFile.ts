import {useEffect, useState} from 'react';
import {createFolderInChache, FolderNames} from '@/core/files/folders';
import {digest} from '@/platform/digest';
import {files} from '@/platform/files';

/** Each answer of the service signs a file's address anew: that part says nothing about the file. */
const withoutQuery = (address: string) => address.split(/[?#]/)[0];

const getCopy = async (address: string, signal: AbortSignal) => {
  const folder = await createFolderInChache(FolderNames.BackupMediaTemp);
  if (!folder) {
    throw new Error('There is no folder for the copy');
  }
  const path = `${folder}/${await digest(withoutQuery(address))}.pdf`;
  if (!(await files.exists(path))) {
    const unfinished = `${path}.tmp`;
    await files.remove(unfinished);
    await files.download(address, unfinished, {signal});
    await files.move(unfinished, path);
  }
  return path;
};

let lastCopy: Promise<unknown> = Promise.resolve();

/** One after the other: a stopped download still clears its file away. */
const getCopyInTurn = (address: string, signal: AbortSignal) => {
  const copy = lastCopy.then(() => {
    signal.throwIfAborted();
    return getCopy(address, signal);
  });
  lastCopy = copy.catch(() => undefined);
  return copy;
};

type LocalFile = {address?: string; filePath: string | null; error: unknown};

/** The phone's own copy of a document: `[isLoading, filePath, error]`. Once there, it stays. */
export const useLocalFile = (address: string | null) => {
  const [file, setFile] = useState<LocalFile>({filePath: null, error: null});
  useEffect(() => {
    if (!address) {
      return;
    }
    if (address.startsWith('file:')) {
      return setFile({address, filePath: address, error: null});
    }
    const leaving = new AbortController();
    getCopyInTurn(address, leaving.signal).then(
      filePath => leaving.signal.aborted || setFile({address, filePath, error: null}),
      error => {
        if (!leaving.signal.aborted) {
          console.warn('A document could not be fetched', error);
          setFile(last => ({...last, address, error}));
        }
      },
    );
    return () => leaving.abort();
  }, [address]);
  return [file.address !== address, file.filePath, file.error] as const;
};
