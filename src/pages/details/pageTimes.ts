import {format} from 'date-fns/format';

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
export const toCaptureTime = (time: string) =>
  // Some systems put a narrow space before "PM".
  captureFormat.format(new Date(time)).replace(/\s/g, ' ');
