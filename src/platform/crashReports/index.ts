import {
  getCrashlytics,
  log,
  recordError,
  setAttributes,
  setUserId,
} from '@react-native-firebase/crashlytics';
import type {CrashReports} from './types';

export const crashReports: CrashReports = {
  log: text => log(getCrashlytics(), text),
  recordError: error => recordError(getCrashlytics(), error),
  setUserId: id => void setUserId(getCrashlytics(), id),
  setAttributes: attributes => void setAttributes(getCrashlytics(), attributes),
};
