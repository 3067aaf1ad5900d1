import {setTimeZone} from '@/testing/setTimeZone';
import {calendarEventsByDayMapper, getMonthWindow} from './calendarEventsByDay';
import {
  type CalendarEventSummary,
  calendarItemMapper,
  generateColorByEmail,
} from './calendarRecords';

afterEach(() => setTimeZone());

it.each([
  ['', '#000000'],
  ['abc', '#0003C3'],
  ['abcdef', '#26A7ED'],
])('the calendar of "%s" is drawn in %s', (email, color) => {
  expect(generateColorByEmail(email)).toBe(color);
});

it('a chosen colour stays as it is', () => {
  const CalendarOwner = {Id: 1, Name: 'Ann', Email: 'abc'};
  const calendar = {Enabled: true, CalendarOwnerId: 1, CalendarOwner};
  expect(calendarItemMapper({...calendar, Color: 'teal'}).color).toBe('teal');
  expect(calendarItemMapper({...calendar, Color: ''}).color).toBe('#0003C3');
});

const event = (startDate: string, endDate: string) =>
  ({startDate, endDate, title: startDate}) as CalendarEventSummary;

/** On which days of the month it stands. */
const daysOf = (start: string, end: string, month: string) =>
  Object.keys(calendarEventsByDayMapper([event(start, end)], month));

it('a month is asked for and shown in whole weeks from Sunday on', () => {
  setTimeZone('Europe/Berlin');
  const {start, end} = getMonthWindow('2024-05');
  expect([start, end].map(moment => moment.toISOString())).toEqual([
    '2024-04-27T22:00:00.000Z',
    '2024-06-01T21:59:59.999Z',
  ]);
});

it.each([
  ['within a day', '2024-05-06T10:00', '2024-05-06T11:00', ['2024-05-06']],
  ['until its own time of day', '2024-05-06T10:00', '2024-05-08T10:00', ['06', '07', '08']],
  ['until before it', '2024-05-06T10:00', '2024-05-08T09:00', ['06', '07']],
  ['at the first midnight', '2024-04-28T00:00', '2024-04-28T01:00', ['2024-04-28']],
  ['since long ago', '2020-01-01T10:00', '2024-04-29T10:00', ['2024-04-28', '2024-04-29']],
  ['into the next month', '2024-06-01T10:00', '2024-07-01T10:00', ['2024-06-01']],
  ['backwards', '2024-05-06T10:00', '2024-05-05T10:00', []],
])('an event %s', (_, start, end, days) => {
  const toUtc = (local: string) => new Date(local).toISOString();
  expect(daysOf(toUtc(start), toUtc(end), '2024-05')).toEqual(
    days.map(day => (day.length === 2 ? `2024-05-${day}` : day)),
  );
});

it.each([
  // On March 31 the day lasts 23 hours, on October 27 it lasts 25.
  ['2024-03', '2024-03-30T22:30:00Z', '2024-04-01T21:30:00Z', ['03-30', '03-31', '04-01']],
  ['2024-10', '2024-10-25T22:30:00Z', '2024-10-27T23:30:00Z', ['10-26', '10-27', '10-28']],
])('days begin at local midnight when the clocks change in %s', (month, start, end, days) => {
  setTimeZone('Europe/Berlin');
  expect(daysOf(start, end, month)).toEqual(days.map(day => `2024-${day}`));
});

it('a day begins with its earliest event', () => {
  const events = ['2024-05-06T12:00:00Z', '2024-05-05T11:00:00Z', '2024-05-06T10:00:00Z'];
  const days = calendarEventsByDayMapper(
    events.map(start => event(start, '2024-05-06T13:00:00Z')),
    '2024-05',
  );
  expect(days['2024-05-06']?.map(({title}) => title)).toEqual([events[1], events[2], events[0]]);
});
