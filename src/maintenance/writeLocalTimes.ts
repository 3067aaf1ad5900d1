import {format} from 'date-fns/format';

const timeTags = [
  /<startDateTime>(.*?)<\/startDateTime>/g,
  /<endDateTime>(.*?)<\/endDateTime>/g,
] as const;

/** "05.03.2025 12:30" */
const utcTime = /^\s*(\d\d)\.(\d\d)\.(\d{4}) (\d\d):(\d\d)\s*$/;

const toLocalTime = (text: string) => {
  const [, day, month, year, hours, minutes] = utcTime.exec(text) ?? [];
  const time = new Date(`${year}-${month}-${day}T${hours}:${minutes}Z`);
  return Number.isNaN(time.getTime()) ? text : format(time, 'MMMM dd HH:mm');
};

/** The times that a message marks are in UTC: its reader gets them in the phone's. */
export const writeLocalTimes = (message: string) =>
  timeTags.reduce(
    (text, tag) => text.replace(tag, (_, time: string) => toLocalTime(time)),
    message,
  );
