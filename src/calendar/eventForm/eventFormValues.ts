import {addDays} from 'date-fns/addDays';
import {addMonths} from 'date-fns/addMonths';
import {endOfDay} from 'date-fns/endOfDay';
import {object, string} from 'yup';
import {
  type EventTimes,
  endTimeRule,
  getFirstTimes,
  getPeriod,
  getTimesOf,
  toDayText,
  wordRules,
} from '../form/eventTimes';
import {
  CalendarEventEndTypes,
  CalendarEventRepeatTypes,
  CalendarEventTransparencyTypes,
  CalendarEventVisibilityTypes,
  WeekDays,
} from '../records/calendarCodes';
import type {CalendarEventDetails} from '../records/calendarRecords';
import {takesPlace} from './takesPlace';

export type CalendarEventFormValues = EventTimes & {
  title: string;
  description: string;
  visibility: keyof typeof CalendarEventVisibilityTypes;
  transparency: keyof typeof CalendarEventTransparencyTypes;
  repeat: CalendarEventRepeatTypes;
  week: WeekDays[];
  end: CalendarEventEndTypes;
  /** How often it takes place, in digits. */
  events: string;
  endRepeatDate: string;
  /** The rule of an event that is edited. An edit neither shows nor changes it. */
  recurrence?: string | null;
};

const weekDays = Object.values(WeekDays);

export const getWeekDay = (day: string): WeekDays => weekDays[(new Date(day).getDay() + 6) % 7];

/** When it first takes place: a weekly event can leave out the weekday of its start. */
export const getFirstPeriod = (values: CalendarEventFormValues) => {
  const {repeat, week, startDate, endDate} = values;
  const isWeekly = repeat === CalendarEventRepeatTypes.Weekly;
  const move = (day: string, days: number) => addDays(new Date(day), days).toISOString();
  const days = isWeekly
    ? weekDays.findIndex((_, days) => week.includes(getWeekDay(move(startDate, days))))
    : 0;
  return getPeriod({...values, startDate: move(startDate, days), endDate: move(endDate, days)});
};

const createValues = (times: EventTimes): CalendarEventFormValues => ({
  ...times,
  title: '',
  description: '',
  visibility: 'Public',
  transparency: 'Busy',
  repeat: CalendarEventRepeatTypes.Never,
  week: [getWeekDay(times.startDate)],
  end: CalendarEventEndTypes.Never,
  events: '1',
  endRepeatDate: toDayText(addMonths(new Date(times.endDate), 1)),
});

export const createInitialValuesFromCurrentDate = (currentDate: string) =>
  createValues(getFirstTimes(currentDate));

export const createInitialValuesFromEvent = (
  event: CalendarEventDetails,
): CalendarEventFormValues => ({
  ...createValues(getTimesOf(event)),
  title: event.title ?? '',
  description: event.description ?? '',
  visibility: event.visibility === CalendarEventVisibilityTypes.Private ? 'Private' : 'Public',
  transparency: event.transparency === CalendarEventTransparencyTypes.Free ? 'Free' : 'Busy',
  // One that shows though its rule has ended can still be given another title.
  recurrence: takesPlace(event.recurrence, getTimesOf(event)) ? event.recurrence : null,
});

const isRepeatedUntilDate = ({repeat, end}: CalendarEventFormValues) =>
  repeat !== CalendarEventRepeatTypes.Never && end === CalendarEventEndTypes.Date;

export const validationSchema = object({
  ...wordRules,
  startDate: string().test('recurrence', "The event's repetition ends earlier", (_, {parent}) =>
    takesPlace(parent.recurrence, parent),
  ),
  endTime: endTimeRule("Event can't end before its start"),
  // Only while the field shows: an error in a hidden one would block the form without a word.
  endRepeatDate: string().test(
    'repetition',
    "Repetition should ends after event's end",
    (lastDay, {parent}) =>
      !isRepeatedUntilDate(parent) ||
      new Date(getFirstPeriod(parent).endDate) <= endOfDay(lastDay ?? ''),
  ),
});
