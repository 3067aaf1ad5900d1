import {string} from 'yup';
import {readTime} from '@/core/helpers/dates';

/** How forms hold when something begins and ends: each text stands for a day, or for a time of day. */
export type EventTimes = {
  startDate: string;
  startTime: string;
  endDate: string;
  endTime: string;
};

/** By the clock on the wall: some days are longer or shorter than 24 hours. */
const atTime = (day: Date, hours: number, minutes = 0, seconds = 0) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), hours, minutes, seconds);

/** Days are compared by their texts, so all are kept at noon, which each of them has. */
export const toDayText = (day: Date) => atTime(day, 12).toISOString();

/** Times of day are kept on one day, on which no clock was changed. */
const toTimeText = (moment: Date) =>
  atTime(
    new Date(2001, 0, 15),
    moment.getHours(),
    moment.getMinutes(),
    moment.getSeconds(),
  ).toISOString();

const toTimes = (start: Date, end: Date): EventTimes => ({
  startDate: toDayText(start),
  startTime: toTimeText(start),
  endDate: toDayText(end),
  endTime: toTimeText(end),
});

type Period = {startDate: string; endDate: string};

/** Of something that the service knows. */
export const getTimesOf = ({startDate, endDate}: Period) =>
  toTimes(new Date(readTime(startDate)), new Date(readTime(endDate)));

/**
 * The next full hour of the day, for something that has no times yet. It ends on the same day: who sets
 * other times in the evening doesn't look at the date.
 */
export const getFirstTimes = (currentDate: string): EventTimes => {
  const day = new Date(currentDate);
  const hour = Math.min(day.getHours() + 1, 22);
  return toTimes(atTime(day, hour), atTime(day, hour + 1));
};

const toMoment = (dayText: string, timeText: string) => {
  const time = new Date(timeText);
  return atTime(new Date(dayText), time.getHours(), time.getMinutes(), time.getSeconds());
};

export const getStart = ({startDate, startTime}: EventTimes) => toMoment(startDate, startTime);

export const getPeriod = (times: EventTimes): Period => ({
  startDate: getStart(times).toISOString(),
  endDate: toMoment(times.endDate, times.endTime).toISOString(),
});

const endsAfterStart = ({startDate, startTime, endDate, endTime}: EventTimes) => {
  const days = Date.parse(endDate) - Date.parse(startDate);
  return days > 0 || (days === 0 && Date.parse(startTime) < Date.parse(endTime));
};

export const endTimeRule = (message: string) =>
  string().test('end', message, (_, {parent}) => endsAfterStart(parent as EventTimes));

const shortText = string().max(120, 'Maximum length is 120 characters');
export const wordRules = {title: shortText, description: shortText};
