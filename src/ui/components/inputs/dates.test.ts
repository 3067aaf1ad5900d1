import {setTimeZone} from '@/testing/setTimeZone';
import {
  alignMinutes,
  getStartDate,
  moveToDay,
  moveToMinute,
  moveToTime,
  toStoredDate,
} from './dates';

const local = (...parts: [number, number, number, number, number, number?, number?]) =>
  new Date(...parts);

it('keeps dates in UTC and to the second', () => {
  expect(toStoredDate(new Date('2025-03-07T17:05:09.987+01:00'))).toBe('2025-03-07T16:05:09.000Z');
});

it('another day keeps the time of day, another time the day', () => {
  const start = local(2025, 0, 31, 17, 5, 9);
  // From the 31st to a month without one
  expect(moveToDay(start, local(2025, 1, 28, 0, 0))).toEqual(local(2025, 1, 28, 17, 5, 9));
  expect(moveToTime(start, 0, 30)).toEqual(local(2025, 0, 31, 0, 30));
  expect(alignMinutes(start, 15)).toEqual(local(2025, 0, 31, 17, 0));
});

it('stays in the second of two equal hours in autumn', () => {
  setTimeZone('Europe/Berlin');
  const second = new Date('2025-10-26T01:34:56.789Z');
  const hour = second.getHours();
  const moved = [alignMinutes(second, 5), moveToMinute(second, 10), moveToDay(second, second)];
  setTimeZone();
  expect(hour).toBe(2);
  expect(moved.map(toStoredDate)).toEqual([
    '2025-10-26T01:30:00.000Z',
    '2025-10-26T01:10:00.000Z',
    '2025-10-26T01:34:56.000Z',
  ]);
});

it.each(['', null, undefined, 'no date'])('a picker of "%s" starts now', value => {
  jest.useFakeTimers({now: 1_000_000});
  expect(getStartDate(value).getTime()).toBe(1_000_000);
  jest.useRealTimers();
});
