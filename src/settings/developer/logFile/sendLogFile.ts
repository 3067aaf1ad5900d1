import {format} from 'date-fns/format';
import {logFilePath} from '@/core/logging/fileLogger';
import {files} from '@/platform/files';
import {sharing} from '@/platform/sharing';

const COPY_NAME = 'vorlanLog_';

const removeEarlierCopies = async () => {
  const names = await files.list(files.cachePath);
  for (const name of names.filter(one => one.startsWith(COPY_NAME))) {
    await files.remove(`${files.cachePath}/${name}`);
  }
};

/**
 * Hands a copy of the log to an app that the user chooses. Who closes the choice sends nothing. The
 * copy stays until the next one: the other app may read it long after it was handed over.
 */
export const sendLogFile = async () => {
  const time = format(new Date(), 'yyyy-MM-dd-hh-mm-ss');
  const copy = `${files.cachePath}/${COPY_NAME}${time}.doc`;
  try {
    await removeEarlierCopies();
    await files.copy(logFilePath, copy);
    await sharing.shareFile(copy, {
      title: 'Share',
      subject: 'App feedback with logs',
      message: 'Please see the attached file with logs',
    });
  } catch (error) {
    console.warn('The log was not sent', error);
  }
};
