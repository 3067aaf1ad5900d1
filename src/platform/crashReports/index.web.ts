import {noteForControlPage} from '../deviceChannel/index.web';
import type {CrashReports} from './types';

const KEPT_LINES = 200;

/** What a crash reporter would send along. Nothing of it leaves the own machine. */
const report = {
  lines: [] as string[],
  userId: '',
  attributes: {} as Record<string, string>,
};

export const crashReports: CrashReports = {
  log: text => {
    report.lines.push(text);
    if (report.lines.length > KEPT_LINES) {
      report.lines.shift();
    }
  },
  recordError: ({name, message, stack}) =>
    noteForControlPage('error', {name, message, stack, ...report}),
  setUserId: id => {
    report.userId = id;
  },
  setAttributes: attributes => {
    Object.assign(report.attributes, attributes);
  },
};
