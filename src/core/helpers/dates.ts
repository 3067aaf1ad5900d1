import {format} from 'date-fns/format';
import {startOfDay} from 'date-fns/startOfDay';
import {subDays} from 'date-fns/subDays';

const zone = /(Z|[+-]\d\d:?\d\d)$/i;

/** A moment as the service tells it: without a zone it is UTC. Null for what is no moment. */
export const readMoment = (text?: string | null): Date | null => {
  if (!text) {
    return null;
  }
  const date = new Date(zone.test(text) || !text.includes('T') ? text : `${text}Z`);
  return Number.isNaN(date.getTime()) ? null : date;
};

/** The same in milliseconds; 0 for what is no moment. */
export const readTime = (text?: string | null): number => readMoment(text)?.getTime() ?? 0;

/** Writes moments of the service in the phone's time, and nothing for what is no moment. */
export const createTimeWriter = (pattern: string) => (text?: string | null) => {
  const moment = readMoment(text);
  return moment ? format(moment, pattern) : '';
};

/** "Mar 07, 2025" */
export const writeDate = createTimeWriter('MMM dd, yyyy');

/** The day on the phone's calendar: "Today", "Yesterday" or its date. */
export const writeDay = (text?: string | null, today = startOfDay(new Date()).getTime()) => {
  const moment = readMoment(text);
  const day = moment && startOfDay(moment).getTime();
  if (day === today) {
    return 'Today';
  }
  return day === subDays(today, 1).getTime() ? 'Yesterday' : writeDate(text);
};

/** "Fr 16:05, March 7, 2025" */
export const writeFullTime = createTimeWriter('EEEEEE HH:mm, MMMM d, yyyy');
