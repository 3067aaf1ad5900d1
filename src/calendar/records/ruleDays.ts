import {addDays} from 'date-fns/addDays';
import {millisecondsInDay} from 'date-fns/constants';
import {differenceInCalendarDays} from 'date-fns/differenceInCalendarDays';
import {differenceInDays} from 'date-fns/differenceInDays';
import {endOfDay} from 'date-fns/endOfDay';

const weekDays = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

const moveWeekDays = (rule: string, days: number) =>
  rule.replace(/BYDAY=[^;]+/i, part =>
    part.replace(
      /[A-Z]{2}(?=,|$)/gi,
      day => weekDays[(weekDays.indexOf(day.toUpperCase()) + days + 7) % 7],
    ),
  );

/** 1 where it is the next day in UTC already, -1 where it is still the one before. */
const getDaysAhead = (start: Date) => ((start.getUTCDay() - start.getDay() + 8) % 7) - 1;

/** Each first of a month, where UTC has still the last of the month before. */
const lastOfMonth = ';BYMONTHDAY=-1';
const isFirstOfMonth = (rule: string, start: Date) =>
  /FREQ=MONTHLY/i.test(rule) && start.getDate() === 1 && getDaysAhead(start) < 0;

/**
 * The days of a rule as the service counts them: it repeats an event from its start on, which it knows in
 * UTC. In Sydney a Monday at 9 would else become a Tuesday.
 */
export const toUtcDays = (rule: string, start: Date) =>
  moveWeekDays(rule, getDaysAhead(start)) + (isFirstOfMonth(rule, start) ? lastOfMonth : '');

/** The days of such a rule as the user knows them. */
export const toLocalDays = (rule: string, start: Date) =>
  moveWeekDays(
    isFirstOfMonth(rule, start) ? rule.replace(lastOfMonth, '') : rule,
    -getDaysAhead(start),
  );

/**
 * "20250307T225959Z", the end of the last day: the event can be given another hour, and the rule stays as it
 * is. When the clocks have changed before that day, a service that counts in UTC has it begin an hour off:
 * the last time still comes in, and the one after it doesn't.
 */
export const writeUntil = (lastDay: Date, start: Date) => {
  const days = differenceInCalendarDays(lastDay, start);
  const begin = start.getTime() + days * millisecondsInDay;
  const until = Math.min(endOfDay(lastDay).getTime(), begin + millisecondsInDay - 1000);
  return new Date(Math.max(begin, until)).toISOString().replace(/[-:]|\.\d+/g, '');
};

/** The last day on which an event can begin until then. */
export const readUntil = (until: Date, start: Date) =>
  addDays(start, differenceInDays(until, start));
