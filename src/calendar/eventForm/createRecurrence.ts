import {endOfDay} from 'date-fns/endOfDay';
import {lightFormat} from 'date-fns/lightFormat';
import {getStart} from '../form/eventTimes';
import {CalendarEventEndTypes, CalendarEventRepeatTypes} from '../records/calendarCodes';
import type {CalendarEventFormValues} from './eventFormValues';

/** "20250307T225959Z" */
const writeUtc = (date: Date) => date.toISOString().replace(/[-:]|\.\d+/g, '');

const getEnd = ({end, events, endRepeatDate}: CalendarEventFormValues) => {
  if (end === CalendarEventEndTypes.After) {
    return `COUNT=${events || 1}`;
  }
  // The last day counts whole.
  return end === CalendarEventEndTypes.Date
    ? `UNTIL=${writeUtc(endOfDay(new Date(endRepeatDate)))}`
    : null;
};

/**
 * The rule by which an event repeats, as calendars exchange it. It names the phone's time zone: without one
 * the event would move by an hour when the clocks change, and near midnight to another weekday.
 */
export const createRecurrence = (values: CalendarEventFormValues): string | null => {
  const {repeat, week} = values;
  if (repeat === CalendarEventRepeatTypes.Never) {
    return null;
  }
  const {timeZone} = new Intl.DateTimeFormat().resolvedOptions();
  const isWeekly = repeat === CalendarEventRepeatTypes.Weekly;
  const days = week.map(day => day.slice(0, 2).toUpperCase()).join();
  const rule = [`FREQ=${repeat.toUpperCase()}`, isWeekly && `BYDAY=${days}`, getEnd(values)];
  return [
    `DTSTART;TZID=${timeZone}:${lightFormat(getStart(values), "yyyyMMdd'T'HHmmss")}`,
    `RRULE:${rule.filter(Boolean).join(';')}`,
  ].join('\n');
};
