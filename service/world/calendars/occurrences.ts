import {createRequire} from 'node:module';
import type {CalendarEvent} from './types';

// The package names its exports only for bundlers.
const {RRule} = createRequire(import.meta.url)('rrule') as typeof import('rrule');

const clocks = new Map<string, Intl.DateTimeFormat>();

/** What the clock on the wall shows in a zone at a moment, as if it were UTC. */
const toWall = (time: number, timeZone: string) => {
  const clock =
    clocks.get(timeZone) ??
    new Intl.DateTimeFormat('en', {
      timeZone,
      hourCycle: 'h23',
      year: 'numeric',
      month: 'numeric',
      day: 'numeric',
      hour: 'numeric',
      minute: 'numeric',
      second: 'numeric',
    });
  clocks.set(timeZone, clock);
  const parts = Object.fromEntries(
    clock.formatToParts(time).map(({type, value}) => [type, Number(value)]),
  );
  const {year, month, day, hour, minute, second} = parts;
  return Date.UTC(year, month - 1, day, hour, minute, second);
};

const fromWall = (wall: number, timeZone: string) => {
  const guess = wall - (toWall(wall, timeZone) - wall);
  return guess - (toWall(guess, timeZone) - wall);
};

export type Occurrence = {start: string; end: string};

/** Each time that an event takes place between two moments. It repeats by the clock on its maker's wall. */
export const occurrencesOf = (event: CalendarEvent, from: number, to: number): Occurrence[] => {
  const [start, end] = [Date.parse(event.startDate), Date.parse(event.endDate)];
  if (!event.recurrence) {
    return start <= to && end >= from ? [{start: event.startDate, end: event.endDate}] : [];
  }
  const timeZone = /TZID=([^:;]+)/.exec(event.recurrence)?.[1] ?? 'UTC';
  const {tzid, until, ...rule} = RRule.parseString(event.recurrence);
  const wall = (time: number) => new Date(toWall(time, timeZone));
  const length = wall(end).getTime() - wall(start).getTime();
  return new RRule({...rule, dtstart: wall(start), until: until && wall(until.getTime())})
    .between(new Date(wall(from).getTime() - length), wall(to), true)
    .map(date => ({
      start: new Date(fromWall(date.getTime(), timeZone)).toISOString(),
      end: new Date(fromWall(date.getTime() + length, timeZone)).toISOString(),
    }));
};
