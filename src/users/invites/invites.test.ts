import {act, renderHook} from '@testing-library/react-native';
import {apiFetch} from '@/core/api/apiFetch';
import {generateRandomPass} from './generateRandomPass';
import {getDuration, getEndDate, type Period} from './inviteDuration';
import {getInviteState, sessionInvitesListMapper, sortInvites} from './sessionInvite';
import {getDurationError, toExpiration} from './settings/ExpirationFields';
import {useSessionInvites} from './useSessionInvites';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));

/** By the phone's own clock */
const at = (month: number, day: number, hour = 10, minute = 0) =>
  new Date(2026, month - 1, day, hour, minute);

it.each<[Date, Date, number, Period]>([
  [at(6, 1), at(6, 4), 3, 'Day'],
  [at(6, 1), at(6, 2, 22), 36, 'Hour'],
  [at(3, 15), at(5, 15), 2, 'Month'],
  [at(2, 1), at(3, 1), 1, 'Month'],
  [at(1, 31), at(2, 28), 1, 'Month'],
  [at(6, 1), at(6, 1, 11, 30), 1.5, 'Hour'],
])('from %s to %s are %s %s', (start, end, duration, period) => {
  const invite = {startDate: start.toISOString(), endDate: end.toISOString()};
  expect(getDuration(invite)).toEqual({duration, period});
  if (Number.isInteger(duration)) {
    expect(getEndDate(start, {duration, period})).toBe(invite.endDate);
  }
});

it.each([
  ['', 'Duration is a required field'],
  ['0', 'Duration must be greater than 0'],
  ['1.5', 'Duration must be an integer'],
  ['28', undefined],
])('a duration of "%s": %s', (duration, message) => {
  const expiration = {...toExpiration(null), duration};
  expect(getDurationError({...expiration, isChecked: true})).toBe(message);
  expect(getDurationError(expiration)).toBeUndefined();
});

const createdOn = '2026-03-02T10:00:00Z';
const common = {
  Accepted: false,
  CreatedOn: createdOn,
  StartDate: createdOn,
  EndDate: createdOn,
  IdentityProtected: false,
  RecipientEmail: 'Bob',
  Role: 0,
  UserId: 1,
};

it('knows who was invited, and what became of it', () => {
  const invites = sessionInvitesListMapper([
    {...common, Id: 1, Recipient: {Name: ''}},
    {...common, Id: 2, Recipient: {Name: 'anna'}, Accepted: true},
    {...common, Id: 3, CreatedOn: '2026-03-03T10:00:00Z', EndDate: null},
  ]);
  expect(sortInvites(invites).map(one => [one.id, one.recipientName, getInviteState(one)])).toEqual(
    [
      [3, 'Bob', 'pending'],
      [2, 'anna', 'accepted'],
      [1, 'Bob', 'expired'],
    ],
  );
});

it('a list that comes late undoes nothing that was done meanwhile', async () => {
  let answer = (_: unknown) => {};
  jest.mocked(apiFetch).mockReturnValue(
    new Promise(resolve => {
      answer = resolve;
    }) as never,
  );
  const {result} = renderHook(() => useSessionInvites(5, true));
  act(() => {
    result.current.addInvites(sessionInvitesListMapper([{...common, Id: 3}]));
    result.current.removeInvite(1);
  });
  const data = [1, 2].map(Id => ({...common, Id}));
  await act(async () => answer({status: 200, data}));
  expect(result.current.invites.map(({id}) => id)).toEqual([2, 3]);
});

it('makes a new password each time', () => {
  const passwords = Array.from({length: 50}, generateRandomPass);
  expect(new Set(passwords).size).toBe(50);
  expect(passwords.every(password => /^[0-9a-z]{11}$/.test(password))).toBe(true);
});
