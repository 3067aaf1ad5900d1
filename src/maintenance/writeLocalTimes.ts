import {format} from 'date-fns/format';

const timeTags = [
  /<startDateTime>(.*?)<\/startDateTime>/g,
  /<endDateTime>(.*?)<\/endDateTime>/g,
] as const;

/** "05.03.2025 12:30" */
const utcTime = /^\s*(\d\d)\.(\d\d)\.(\d{4}) (\d\d):(\d\d)\s*$/;

/** Its spaces don't break, or the day and the hour would pass for a phone number. */
const localTime = 'MMMM\u00A0dd\u00A0HH:mm';

const toLocalTime = (text: string) => {
  const [, day, month, year, hours, minutes] = utcTime.exec(text) ?? [];
  const time = new Date(`${year}-${month}-${day}T${hours}:${minutes}Z`);
  // February 31 would become March 3.
  return time.getUTCDate() === Number(day) ? format(time, localTime) : text;
};

/** The times that a message marks are in UTC: its reader gets them in the phone's. */
export const writeLocalTimes = (message: string) =>
  timeTags.reduce(
    (text, tag) => text.replace(tag, (_, time: string) => toLocalTime(time)),
    message,
  );
