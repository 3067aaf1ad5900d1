/*
 * Checks how a state that could be read only after the start is joined with what happened
 * meanwhile. Real actions are played through the root reducer to make both the stored state and
 * the present one, then `restoreStateLate` is reduced over the latter. Pages queued by either user
 * must turn up, in the open session or among the parked work.
 */
import type {UnknownAction} from '@reduxjs/toolkit';
import {resetAppData} from '@/core/actions/appActions';
import {getUserSuccess, logout, tenantLoginSuccess} from '@/core/actions/loginActions';
import {addPageToPagesQueue} from '@/core/actions/queueActions';
import type {FakePage} from '@/core/records/page';
import {rootReducer} from '@/core/store/rootReducer';
import type {StateRecord} from './keptState';
import {restoreStateLate, withRestoredState} from './restoredReducer';

const reducer = withRestoredState(rootReducer);
/**
 * Begins with the reducer's initial state, so no case sees what another has done.
 */
const play = (...actions: UnknownAction[]) =>
  actions.reduce(reducer, reducer(undefined, {type: 'START'}));

const signIn = (Id: number) => [
  getUserSuccess({request: {}, response: {status: 200, data: {Id, TenantId: 5}}} as never),
  tenantLoginSuccess({} as never),
];
const leave = [logout(), resetAppData()];
const take = (pageId: number) => addPageToPagesQueue({pageId} as FakePage);

/** User 1 had photographed page 10, and was signed in when the app ended. */
const stored = play(...signIn(1), take(10)) as unknown as StateRecord;

// `queue` is expected in the session and `others` in the parked work. After user 2 has left, user
// 1 is back with page 10, and page 20 waits parked.
it.each([
  {since: 'nobody', actions: [], user: 1, queue: [10]},
  {since: 'the same', actions: [...signIn(1), take(11)], user: 1, queue: [10, 11]},
  {
    since: 'the same, and gone',
    actions: [...signIn(1), take(11), ...leave],
    user: 1,
    queue: [10, 11],
  },
  {since: 'the same, idle, and gone', actions: [...signIn(1), ...leave], user: 1, queue: [10]},
  {since: 'another', actions: [...signIn(2), take(20)], user: 2, queue: [20], others: [10]},
  {
    since: 'another, and gone',
    actions: [...signIn(2), take(20), ...leave],
    user: 1,
    queue: [10],
    others: [20],
  },
])('a state that was read late loses no work. Signed in meanwhile: $since', expected => {
  const {session, currentUser} = reducer(play(...expected.actions), restoreStateLate(stored));
  // Fits the session and a parked entry alike, as both have `queues`.
  const ids = ({queues}: Pick<typeof session, 'queues'>) =>
    queues.pagesQueue.map(({pageId}) => pageId);
  expect(currentUser).toMatchObject({Id: expected.user});
  expect(ids(session)).toEqual(expected.queue);
  expect(Object.values(session.parkedWork).flatMap(ids)).toEqual(expected.others ?? []);
});
