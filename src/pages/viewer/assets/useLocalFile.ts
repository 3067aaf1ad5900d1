import {useEffect, useState} from 'react';
import {timeLimits} from '@/core/api/timeLimits';
import {withinTime} from '@/core/api/withinTime';
import {createFolderInChache, FolderNames} from '@/core/files/folders';
import {digest} from '@/platform/digest';
import {files} from '@/platform/files';

/** Each answer of the service signs a file's address anew: that part says nothing about the file. */
const withoutQuery = (address: string) => address.split(/[?#]/)[0];

/** `onProgress` gets what has come so far, in percent. */
const getCopy = async (
  address: string,
  signal: AbortSignal,
  onProgress: (percent: number) => void,
) => {
  const folder = await createFolderInChache(FolderNames.BackupMediaTemp);
  if (!folder) {
    throw new Error('There is no folder for the copy');
  }
  const path = `${folder}/${await digest(withoutQuery(address))}.pdf`;
  if (!(await files.exists(path))) {
    const unfinished = `${path}.tmp`;
    await files.remove(unfinished);
    await withinTime({timeLimit: timeLimits.standstill, signal}, watch =>
      files.download(address, unfinished, {
        signal: watch.signal,
        onProgress: (written, total) => {
          watch.onProgress();
          if (total > 0) {
            onProgress(Math.min(100, Math.floor((written / total) * 100)));
          }
        },
      }),
    );
    await files.move(unfinished, path);
  }
  return path;
};

type LocalFile = {address?: string; filePath: string | null; error: unknown};

/** The phone's own copy of a document: `[isLoading, filePath, error, percent]`. Once there, it stays. */
export const useLocalFile = (address: string | null) => {
  const [file, setFile] = useState<LocalFile>({filePath: null, error: null});
  const [percent, setPercent] = useState(0);
  useEffect(() => {
    if (!address) {
      return;
    }
    if (address.startsWith('file:')) {
      return setFile({address, filePath: address, error: null});
    }
    const leaving = new AbortController();
    setPercent(0);
    getCopy(address, leaving.signal, setPercent).then(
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
  return [file.address !== address, file.filePath, file.error, percent] as const;
};
