import {crashReports} from '@/platform/crashReports';
import {log, withoutQueries} from './log';

/** Reports a failure that the app survived. */
export const crashlyticsError = ({name, message}: {name: string; message: string}) => {
  const text = `App exception. Type: "${name}". Message: "${message}"`;
  log(text);
  // The reports are grouped by name and stack, and these errors all come from here.
  const report = new Error(withoutQueries(message));
  report.name = withoutQueries(text);
  report.stack = report.name;
  crashReports.recordError(report);
};
