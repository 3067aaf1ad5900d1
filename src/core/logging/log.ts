import {getGlobalConfig} from '@/core/config/globalConfig';
import {crashReports} from '@/platform/crashReports';
import {fileLogger, type LogLevel} from './fileLogger';

/** The query of an address can hold an invitation or a key to a file. */
export const withoutQueries = (text: string) => text.replace(/(\/[^\s?#"]*)[?#][^\s"]*/g, '$1');

const writeLine = (level: LogLevel) => (text: string) => {
  const line = withoutQueries(text);
  crashReports.log(line);
  if (getGlobalConfig()?.enableFileLogging) {
    console.log(line);
    fileLogger[level](line);
  }
};

// The app's diagnostics. They reach the crash reports always, console and log file when switched on.
export const log = writeLine('info');
export const warn = writeLine('warn');
export const error = writeLine('error');
