import {createRequire} from 'node:module';
import type {CalendarEvent} from './types';

// The package names its exports only for bundlers.
const {RRule} = createRequire(import.meta.url)('rrule') as typeof import('rrule');

const minute = 60_000;
const hour = 60 * minute;

export type Occurrence = {start: string; end: string};

/**
 * Each time that an event takes place between two moments. A rule counts its days in UTC, as the event's
 * start is told, but the clock on the wall of this machine, where all live, shows the same time each time.
 */
export const occurrencesOf = (event: CalendarEvent, from: number, to: number): Occurrence[] => {
  const start = new Date(event.startDate);
  const length = Date.parse(event.endDate) - start.getTime();
  const {until, ...rule} = RRule.parseString(event.recurrence ?? '');
  const times = event.recurrence
    ? new RRule({...rule, dtstart: start})
        .between(new Date(from - length - hour), new Date(to + hour), true)
        .map(date => {
          const clockChange = date.getTimezoneOffset() - start.getTimezoneOffset();
          return date.getTime() + clockChange * minute;
        })
        .filter(time => !until || time <= until.getTime())
    : [start.getTime()];
  return times
    .filter(time => time <= to && time + length >= from)
    .map(time => ({
      start: new Date(time).toISOString(),
      end: new Date(time + length).toISOString(),
    }));
};
