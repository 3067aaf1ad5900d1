/** A date, a date-time text, or nothing yet. */
export type DateValue = Date | string | number | null | undefined;

/**
 * "en_GB" as the calendar and the phone both know it. Where no language is named the picker speaks
 * English, as its buttons do.
 */
export const getLanguage = (locale = 'en'): string => {
  const language = locale.replace('_', '-').toLowerCase();
  return /^[a-z]{2,3}(-[a-z0-9]{2,8})*$/.test(language) ? language : 'en';
};

/** Where a picker starts: at its value, or at the current moment when there is none. */
export const getStartDate = (value: DateValue): Date => {
  const date = value ? new Date(value) : new Date();
  return Number.isNaN(date.getTime()) ? new Date() : date;
};

/** The same time of day on another local day; on its own day a date is right as it is. */
export const moveToDay = (date: Date, day: Date): Date => {
  if (date.toDateString() === day.toDateString()) {
    return date;
  }
  const moved = new Date(date);
  moved.setFullYear(day.getFullYear(), day.getMonth(), day.getDate());
  return moved;
};

/** The same local day at another time of day. */
export const moveToTime = (date: Date, hours: number, minutes: number): Date => {
  const moved = new Date(date);
  moved.setHours(hours, minutes, 0, 0);
  return moved;
};

/** How a form keeps a date: in UTC and to the second, as in "2025-03-07T16:05:00.000Z". */
export const toStoredDate = (date: Date): string =>
  new Date(Math.floor(date.getTime() / 1000) * 1000).toISOString();

/**
 * Another minute of the same hour. Hours and minutes alone don't tell which hour that is in the autumn
 * night that has one twice.
 */
export const moveToMinute = (date: Date, minute: number): Date => {
  const seconds = (minute - date.getMinutes()) * 60 - date.getSeconds();
  return new Date(date.getTime() + seconds * 1000 - date.getMilliseconds());
};

/** The last moment before or at the date that a picker with such steps can show. */
export const alignMinutes = (date: Date, interval: number): Date =>
  moveToMinute(date, date.getMinutes() - (date.getMinutes() % interval));
