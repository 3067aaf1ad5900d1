import {format} from 'date-fns/format';
import {logFilePath} from '@/core/logging/fileLogger';
import {files} from '@/platform/files';
import {sharing} from '@/platform/sharing';

/** Hands a copy of the log to an app that the user chooses. Who closes the choice sends nothing. */
export const sendLogFile = async () => {
  const time = format(new Date(), 'yyyy-MM-dd-hh-mm-ss');
  const copy = `${files.cachePath}/vorlanLog_${time}.doc`;
  try {
    await files.copy(logFilePath, copy);
    await sharing.shareFile(copy, {
      title: 'Share',
      subject: 'App feedback with logs',
      message: 'Please see the attached file with logs',
    });
    await files.remove(copy);
  } catch (error) {
    console.warn('The log was not sent', error);
  }
};
