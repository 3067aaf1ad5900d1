import {addDays} from 'date-fns/addDays';
import {differenceInCalendarDays} from 'date-fns/differenceInCalendarDays';
import {endOfMonth} from 'date-fns/endOfMonth';
import {endOfWeek} from 'date-fns/endOfWeek';
import {lightFormat} from 'date-fns/lightFormat';
import {startOfWeek} from 'date-fns/startOfWeek';
import {readMoment} from '@/core/helpers/dates';
import type {CalendarEventSummary} from './calendarRecords';

/** By local day, as "2025-03-07"; each list begins with the earliest event. */
export type CalendarEventsByDay = Record<string, CalendarEventSummary[] | undefined>;

export const toDayKey = (day: Date) => lightFormat(day, 'yyyy-MM-dd');
export const toMonthKey = (day: Date) => lightFormat(day, 'yyyy-MM');

/** The first and the last moment of the whole weeks in which a month lies. They begin on Sundays. */
export const getMonthWindow = (month: string) => {
  const firstDay = new Date(`${month}-01T00:00:00`);
  return {start: startOfWeek(firstDay), end: endOfWeek(endOfMonth(firstDay))};
};

/**
 * An event stands on its first day, and on each later one as long as it lasts until its own time of day
 * there. Local days: those on which the clocks change are shorter or longer than others.
 */
export const calendarEventsByDayMapper = (
  events: CalendarEventSummary[],
  month: string,
): CalendarEventsByDay => {
  const window = getMonthWindow(month);
  const days: CalendarEventsByDay = {};
  const timed = events.flatMap(event => {
    const start = readMoment(event.startDate);
    const end = readMoment(event.endDate);
    return start && end ? {event, start, end} : [];
  });
  for (const {event, start, end} of timed.sort((a, b) => a.start.getTime() - b.start.getTime())) {
    const last = Math.min(end.getTime(), window.end.getTime());
    let index = Math.max(0, differenceInCalendarDays(window.start, start));
    for (let day = addDays(start, index); day.getTime() <= last; day = addDays(start, ++index)) {
      const key = toDayKey(day);
      days[key] ??= [];
      days[key].push(event);
    }
  }
  return days;
};
