import {format} from 'date-fns/format';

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

/** "Fr 16:05, March 7, 2025" */
export const writeFullTime = createTimeWriter('EEEEEE HH:mm, MMMM d, yyyy');
