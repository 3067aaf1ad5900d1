import {getGlobalConfig} from '@/core/config/globalConfig';
import {crashReports} from '@/platform/crashReports';
import {fileLogger, type LogLevel} from './fileLogger';

/** The query of an address can hold an invitation or a key to a file. */
export const withoutQueries = (text: string) => text.replace(/(\/[^\s?#"]*)[^\s"]*/g, '$1');

/** Never fails: a line of the log must not end the work that writes it. */
const writeLine = (level: LogLevel) => (text: string) => {
  try {
    const line = withoutQueries(text);
    if (getGlobalConfig()?.enableFileLogging) {
      console.log(line);
      fileLogger[level](line);
    }
    crashReports.log(line);
  } catch (thrown) {
    console.warn('The log takes no line', thrown);
  }
};

// The app's diagnostics. They reach the crash reports always, console and log file when switched on.
export const log = writeLine('info');
export const warn = writeLine('warn');
export const error = writeLine('error');
