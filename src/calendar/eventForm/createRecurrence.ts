import {getStart} from '../form/eventTimes';
import {CalendarEventEndTypes, CalendarEventRepeatTypes} from '../records/calendarCodes';
import {toUtcDays, writeUntil} from '../records/ruleDays';
import {type CalendarEventFormValues, getWeekDay} from './eventFormValues';

const getEnd = ({end, events, endRepeatDate}: CalendarEventFormValues, start: Date) => {
  if (end === CalendarEventEndTypes.After) {
    return `COUNT=${events || 1}`;
  }
  return end === CalendarEventEndTypes.Date
    ? `UNTIL=${writeUntil(new Date(endRepeatDate), start)}`
    : null;
};

/**
 * The rule by which an event repeats, as calendars exchange it. It begins when the event does. Only the
 * first form sends it: what the event's start tells already stays out of it, and follows a later change.
 */
export const createRecurrence = (values: CalendarEventFormValues): string | null => {
  const {repeat, week, startDate} = values;
  if (repeat === CalendarEventRepeatTypes.Never) {
    return null;
  }
  const start = getStart(values);
  const hasOwnDays =
    repeat === CalendarEventRepeatTypes.Weekly && week.join() !== getWeekDay(startDate);
  const days = week.map(day => day.slice(0, 2).toUpperCase()).join();
  const rule = [
    `FREQ=${repeat.toUpperCase()}`,
    hasOwnDays && `BYDAY=${days}`,
    getEnd(values, start),
  ];
  return `RRULE:${toUtcDays(rule.filter(Boolean).join(';'), start)}`;
};
