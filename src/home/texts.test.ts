import type {CurrentUser} from '@/core/records/currentUser';
import {setTimeZone} from '@/testing/setTimeZone';
import {getFormattedDate} from './chatList/getFormattedDate';
import {getUserName} from './header/getUserName';

// Monday
jest.mock('@/platform/weekStart', () => ({getWeekStart: () => 1}));

const Email = 'olga.stein@noaddress.example';

it.each([
  [{Name: 'Ann Berger', FirstName: 'Ann', Email}, 'Ann Berger'],
  [{Name: Email, LastName: 'Stein', Email}, Email],
  [{Name: Email, Email}, 'olga.stein'],
  [{Name: '', Email}, 'olga.stein'],
])('greets %j as "%s"', (user, name) => {
  expect(getUserName(user as CurrentUser)).toBe(name);
});

describe('on a Wednesday afternoon in Berlin', () => {
  beforeEach(() => setTimeZone('Europe/Berlin'));
  afterEach(() => setTimeZone());

  it.each([
    ['2025-03-04T23:30:00', '12:30 AM'],
    ['2025-03-04T22:30:00', 'Tue'],
    ['2025-03-02T23:30:00Z', 'Mon'],
    ['2025-03-02T22:30:00Z', '3/2/2025'],
    [null, ''],
  ])('a message of %s is listed with "%s"', (text, shown) => {
    const now = new Date('2025-03-05T14:00:00Z');
    // Newer runtimes write a narrow space before "AM".
    expect(getFormattedDate(text, now).replace(/\s/g, ' ')).toBe(shown);
  });
});
