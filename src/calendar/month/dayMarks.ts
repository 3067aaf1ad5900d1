import {readTime} from '@/core/helpers/dates';
import {palette} from '@/ui/theme/palette';
import type {CalendarEventsByDay} from '../records/calendarEventsByDay';
import type {CalendarEventSummary} from '../records/calendarRecords';

/** The colours of the dots below each day that has events. */
export type CalendarDayMarks = Record<string, string[] | undefined>;

const MOST_DOTS = 5;

const byStart = (one: CalendarEventSummary, other: CalendarEventSummary) =>
  readTime(one.startDate) - readTime(other.startDate);

/** What all calendars have on one day, the earliest first. */
export const getEventsOfDay = (calendars: CalendarEventsByDay[], day: string) =>
  calendars.flatMap(days => days[day] ?? []).sort(byStart);

/** A dot for each colour, in the order of the day. A calendar has one colour: its first event tells. */
export const getDayMarks = (calendars: CalendarEventsByDay[]): CalendarDayMarks => {
  const days = new Set(calendars.flatMap(Object.keys));
  return Object.fromEntries(
    [...days].map(day => {
      const firstEvents = calendars.flatMap(events => events[day]?.[0] ?? []).sort(byStart);
      const colors = new Set(firstEvents.map(({color}) => color ?? palette.inactive));
      return [day, [...colors].slice(0, MOST_DOTS)];
    }),
  );
};
