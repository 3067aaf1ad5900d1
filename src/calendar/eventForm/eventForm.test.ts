import {setTimeZone} from '@/testing/setTimeZone';
import {getPeriod, getTimesOf, toDayText} from '../form/eventTimes';
import {CalendarEventEndTypes, CalendarEventRepeatTypes, WeekDays} from '../records/calendarCodes';
import {describeRecurrence} from '../selectedEvent/describeRecurrence';
import {createRecurrence} from './createRecurrence';
import {
  type CalendarEventFormValues,
  createInitialValuesFromCurrentDate,
  createInitialValuesFromEvent,
  getFirstPeriod,
  validationSchema,
} from './eventFormValues';

const {Never, Daily, Weekly, Monthly} = CalendarEventRepeatTypes;

beforeEach(() => setTimeZone('Europe/Berlin'));
afterEach(() => setTimeZone());

/** Monday, October 21, 2024, from 10 to 11. */
const form = (changes: Partial<CalendarEventFormValues> = {}): CalendarEventFormValues => ({
  ...createInitialValuesFromCurrentDate('2024-10-21T07:30:00.000Z'),
  ...changes,
});
const day = (text: string) => toDayText(new Date(text));

it('a new event lasts the next full hour of the chosen day, and ends on it', () => {
  expect(getPeriod(form())).toEqual({
    startDate: '2024-10-21T08:00:00.000Z',
    endDate: '2024-10-21T09:00:00.000Z',
  });
  const late = createInitialValuesFromCurrentDate('2024-10-21T21:30:00.000Z');
  expect(getPeriod(late)).toEqual({
    startDate: '2024-10-21T20:00:00.000Z',
    endDate: '2024-10-21T21:00:00.000Z',
  });
});

it.each([
  ['the clocks go forward', '2024-03-31T08:00:00.000Z', '2024-03-31T09:30:15.000Z'],
  ['the clocks go back', '2024-10-27T09:00:00.000Z', '2024-10-28T00:00:00.000Z'],
])('times stay as they are on the day when %s', (_, startDate, endDate) => {
  expect(getPeriod(getTimesOf({startDate, endDate}))).toEqual({startDate, endDate});
});

const errorsOf = (values: CalendarEventFormValues) =>
  validationSchema.validate(values, {abortEarly: false}).then(
    () => [],
    ({errors}) => errors,
  );
const [early, late] = ['2001-01-15T09:00:00.000Z', '2001-01-15T12:00:00.000Z'];
const endError = "Event can't end before its start";
const repetitionError = "Repetition should ends after event's end";
const goneError = "The event's repetition ends earlier";

it.each<[string, Partial<CalendarEventFormValues>, string[]]>([
  ['an hour', {}, []],
  ['no time at all', {startTime: early, endTime: early}, [endError]],
  ['until an earlier time of the next day', {endDate: day('2024-10-22'), endTime: early}, []],
  ['until the day before', {endDate: day('2024-10-20'), endTime: late}, [endError]],
  ['121 letters', {title: 'x'.repeat(121)}, ['Maximum length is 120 characters']],
])('an event of %s', async (_, changes, errors) => {
  expect(await errorsOf(form(changes))).toEqual(errors);
});

it('a repetition ends with its event at the earliest, where it has an end', async () => {
  const end = CalendarEventEndTypes.Date;
  const [before, same] = [day('2024-10-20'), day('2024-10-21')];
  expect(await errorsOf(form({repeat: Daily, end, endRepeatDate: before}))).toEqual([
    repetitionError,
  ]);
  expect(await errorsOf(form({repeat: Daily, end, endRepeatDate: same}))).toEqual([]);
  const thursdays = form({repeat: Weekly, week: [WeekDays.Thursday], end, endRepeatDate: same});
  expect(await errorsOf(thursdays)).toEqual([repetitionError]);
  // Where the field doesn't show, nobody could mend it.
  expect(await errorsOf(form({repeat: Never, end, endRepeatDate: before}))).toEqual([]);
});

it.each([
  ['DAILY;UNTIL=20241025T203000Z', '2024-10-25T10:00', []],
  ['DAILY;UNTIL=20241025T203000Z', '2024-10-26T10:00', [goneError]],
  // An older version of this app wrote the hour after the start as the end.
  ['DAILY;UNTIL=20241025T090000Z', '2024-10-25T11:30', [goneError]],
  ['WEEKLY;BYDAY=MO,WE;UNTIL=20241025T203000Z', '2024-10-23T10:00', []],
  ['WEEKLY;BYDAY=MO,WE;UNTIL=20241025T203000Z', '2024-10-24T10:00', [goneError]],
  ['DAILY;COUNT=2', '2024-10-26T10:00', []],
  // Its end can't be read, or has passed already: the calendar shows it all the same.
  ['DAILY;UNTIL=soon', '2024-10-26T10:00', []],
  ['DAILY;UNTIL=20241020T203000Z', '2024-10-21T10:00', []],
])('an event of %s can be moved to %s, unless it would be gone', async (rule, start, errors) => {
  const event = {...getPeriod(form()), recurrence: `RRULE:FREQ=${rule}`};
  const times = getTimesOf({
    startDate: new Date(start).toISOString(),
    endDate: '2024-10-27T09:00Z',
  });
  const moved = {...createInitialValuesFromEvent(event as never), ...times};
  expect(await errorsOf(moved)).toEqual(errors);
});

it('a weekly event first takes place on the next of its weekdays', () => {
  const week = [WeekDays.Thursday, WeekDays.Tuesday];
  expect(getFirstPeriod(form({repeat: Weekly, week}))).toEqual({
    startDate: '2024-10-22T08:00:00.000Z',
    endDate: '2024-10-22T09:00:00.000Z',
  });
  expect(getFirstPeriod(form({repeat: Daily, week}))).toEqual(getPeriod(form()));
});

it.each<[Partial<CalendarEventFormValues>, string, string]>([
  [{repeat: Daily}, 'FREQ=DAILY', 'Every day'],
  // It follows its event to another day.
  [{repeat: Weekly}, 'FREQ=WEEKLY', 'Every week on Monday'],
  [
    {
      repeat: Weekly,
      week: [WeekDays.Tuesday, WeekDays.Friday],
      end: CalendarEventEndTypes.After,
      events: '5',
    },
    'FREQ=WEEKLY;BYDAY=TU,FR;COUNT=5',
    'Every week on Tuesday, Friday for 5 times',
  ],
  [
    {repeat: Monthly, end: CalendarEventEndTypes.Date, endRepeatDate: day('2024-12-31')},
    'FREQ=MONTHLY;UNTIL=20241231T225959Z',
    'Every month until December 31, 2024',
  ],
])('%j is told to the service and to users', (changes, rule, words) => {
  const recurrence = createRecurrence(form(changes)) ?? '';
  expect(recurrence).toBe(`RRULE:${rule}`);
  expect(describeRecurrence(recurrence, getPeriod(form()).startDate)).toBe(words);
});

const twice = {repeat: Weekly, week: [WeekDays.Monday, WeekDays.Friday]};

it.each<[string, string, Partial<CalendarEventFormValues>, string, string]>([
  ['Australia/Sydney', '2024-10-21T09:00', twice, 'WEEKLY;BYDAY=SU,TH', 'week on Monday, Friday'],
  ['America/New_York', '2024-10-21T20:00', twice, 'WEEKLY;BYDAY=TU,SA', 'week on Monday, Friday'],
  ['Australia/Sydney', '2024-11-01T09:00', {repeat: Monthly}, 'MONTHLY;BYMONTHDAY=-1', 'month'],
  ['America/New_York', '2024-11-01T20:00', {repeat: Monthly}, 'MONTHLY', 'month'],
])('in %s the day of %s is another one in UTC', (zone, start, changes, rule, words) => {
  setTimeZone(zone);
  const startDate = new Date(start).toISOString();
  const values = createInitialValuesFromCurrentDate(startDate);
  const recurrence = createRecurrence({
    ...values,
    ...getTimesOf({startDate, endDate: startDate}),
    ...changes,
  });
  expect(recurrence).toBe(`RRULE:FREQ=${rule}`);
  expect(describeRecurrence(`${recurrence}`, startDate)).toBe(`Every ${words}`);
});

it.each([
  ['10:00', '23:30'],
  ['23:30', '00:30'],
])('a series that is moved from %s to %s keeps its last day', (before, after) => {
  const rule = createRecurrence(
    form({
      startTime: new Date(`2001-01-15T${before}`).toISOString(),
      repeat: Daily,
      end: CalendarEventEndTypes.Date,
      endRepeatDate: day('2024-10-26'),
    }),
  );
  const start = new Date(`2024-10-21T${after}`).toISOString();
  expect(describeRecurrence(`${rule}`, start)).toBe('Every day until October 26, 2024');
});

it.each([
  // An older version of this app wrote the day, and the hour after the start as the end.
  ['the day of its start', 'FREQ=WEEKLY', '2024-10-22T08:00:00Z', 'week on Tuesday'],
  ['a day of its own', 'FREQ=WEEKLY;BYDAY=MO', '2024-10-22T08:00:00Z', 'week on Monday'],
  [
    'an end before its new hour',
    'FREQ=DAILY;UNTIL=20241025T090000Z',
    '2024-10-21T09:30:00Z',
    'day until October 24, 2024',
  ],
])('a moved series with %s reads as the calendar shows it', (_, rule, start, words) => {
  expect(describeRecurrence(`RRULE:${rule}`, start)).toBe(`Every ${words}`);
});

it('other calendars write their rules in their own ways', () => {
  setTimeZone('America/New_York');
  const describe = (rule: string) => describeRecurrence(rule, '2024-10-21T14:00:00Z');
  expect(describe('FREQ=DAILY;UNTIL=20250101T045959Z')).toBe('Every day until December 31, 2024');
  expect(describe('DTSTART:20241021T140000Z\nRRULE:FREQ=DAILY')).toBe('Every day');
  expect(describe('every now and then')).toBeUndefined();
  expect(describe('FREQ=NOW')).toBeUndefined();
  expect(createRecurrence(form())).toBeNull();
});
