import type {ServerSession} from './sessionListRecords';
import {sessionMapper} from './sessionMapper';

const me = 7;
const session = (fields: Partial<ServerSession>) =>
  ({Owner: {Id: me}, IsActive: false, ContentStatus: 0, ...fields}) as ServerSession;
const other = {Owner: {Id: 8} as ServerSession['Owner']};

it.each<[string, Partial<ServerSession>, boolean | undefined, number | null | undefined, string]>([
  [
    'active, of somebody else, rejected',
    {...other, IsActive: true, ContentStatus: 2},
    true,
    3,
    'approve',
  ],
  ['of somebody else, waiting', {...other, ContentStatus: 1}, true, 3, 'guest_expired'],
  ['never activated', {ActivatedNumberTimes: 0}, true, 3, 'not_active'],
  ['below the limit', {ActivatedNumberTimes: 2}, true, 3, 'expired_free'],
  ['at the limit', {ActivatedNumberTimes: 3}, true, 3, 'expired_required_admin'],
  ['at the limit, waiting', {ActivatedNumberTimes: 3, ContentStatus: 1}, true, 3, 'pending'],
  ['below the limit, rejected', {ActivatedNumberTimes: 2, ContentStatus: 2}, true, 3, 'not_active'],
  ['a limit of 0 is none', {ActivatedNumberTimes: 9}, true, 0, 'expired_free'],
  ['no limit known yet', {ActivatedNumberTimes: 0}, true, undefined, 'expired_free'],
  ['no billing', {ActivatedNumberTimes: 9}, false, 3, 'expired_free'],
  ['no billing, rejected', {ContentStatus: 2}, undefined, 3, 'not_active'],
])('%s', (_, fields, isBillingEnabled, limit, status) => {
  expect(sessionMapper(session(fields), me, isBillingEnabled, limit).status).toBe(status);
});

it('counts a locked session as somebody else’s when nobody says whose list it is', () => {
  expect(sessionMapper(session({})).status).toBe('guest_expired');
});
