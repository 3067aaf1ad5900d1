import {files} from '@/platform/files';

export type LogLevel = 'info' | 'warn' | 'error';

export const logFileName = 'vorlanLog.doc';
export const logFileFolder = files.documentsPath;
export const logFilePath = `${logFileFolder}/${logFileName}`;

let isEnabled = false;
/** File operations run one after the other, so that lines and switches keep their order. */
let queue: Promise<unknown> = Promise.resolve();

const enqueue = (operation: () => Promise<unknown>) => {
  // A log that can't be written must not disturb the app, and has no place to report it.
  queue = queue.then(operation).catch(() => undefined);
  return queue;
};

const writeLine = (level: LogLevel) => (text: string) => {
  if (isEnabled) {
    const line = `${new Date().toISOString()} ${level.toUpperCase()} ${text}\n`;
    enqueue(() => files.appendText(logFilePath, line));
  }
};

export const fileLogger = {
  info: writeLine('info'),
  warn: writeLine('warn'),
  error: writeLine('error'),
};

export const enableFileLogger = async () => {
  isEnabled = true;
  await enqueue(async () => {
    if (!(await files.exists(logFilePath))) {
      await files.writeText(logFilePath, 'Logs:\n');
    }
  });
};

/** Drops the log as well: it must not outlive the wish to have it. */
export const disableFileLogger = async () => {
  isEnabled = false;
  await enqueue(() => files.remove(logFilePath));
};
