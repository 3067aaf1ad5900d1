import {format} from 'date-fns/format';
import {readMoment} from '@/core/helpers/dates';

/** "Fri, Jan 05, 2024, 03:05 PM (UTC +01:00)", in the phone's time. */
export const toUploadTime = (time: string) =>
  format(time, "EEE, MMM dd, yyyy, hh:mm a '(UTC' xxx')'");

const captureFormat = new Intl.DateTimeFormat('en-US', {
  timeZone: 'UTC',
  weekday: 'short',
  month: 'short',
  day: '2-digit',
  year: 'numeric',
  hour: '2-digit',
  minute: '2-digit',
});

/** "Fri, Jan 05, 2024, 02:05 PM": cameras don't say in which zone they were. */
export const toCaptureTime = (time?: string | null) => {
  const moment = readMoment(time);
  // Some systems put a narrow space before "PM".
  return moment ? captureFormat.format(moment).replace(/\s/g, ' ') : 'Not Available';
};
