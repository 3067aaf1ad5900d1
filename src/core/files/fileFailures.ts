import {crashlyticsError} from '@/core/logging/crashlyticsError';
import {log} from '@/core/logging/log';

/** A file that can't be written or removed must not stop its caller: it is reported here. */
export const guardedFileOperation = async <Result>(
  logMessage: string,
  reportMessage: string,
  operation: () => Promise<Result>,
): Promise<Result | undefined> => {
  try {
    return await operation();
  } catch (failure) {
    log(logMessage);
    log(String(failure));
    crashlyticsError({name: 'File system error', message: reportMessage});
    return undefined;
  }
};
