/*
 * Runs the selectors and the helpers under them on small hand-made states. Users, call blocking,
 * camera, folders and tracks go through selectors; collections, ids and time texts are tested
 * directly. stateOf casts a bare object to the full state, so a case must supply the slices that
 * its selector reads: the compiler won't point out a lacking one.
 */
import {arrayToMapById, compare, mapToObject, objectToMap} from '@/core/helpers/collections';
import {getVorlanId, getVorlanUserId} from '@/core/helpers/ids';
import {secondsToHms} from '@/core/helpers/texts';
import type {RootState} from '@/core/store/rootReducer';
import {isFrontCameraSelector, isInitializingAppSelector} from './appSettingsSelectors';
import {audioTrackByParticipantIdSelector} from './conferenceSelectors';
import {
  currentUserSessionRoleSelector,
  isActionBlockedByPresenterSelector,
  sortedContentFoldersSelector,
} from './sessionSelectors';
import {onlinePaticipantUsersSelector, paticipantUsersSelector} from './usersSelectors';

const stateOf = (slices: object) => slices as RootState;
const me = {Id: 5};

describe('the users of a session', () => {
  const user = (Id: number, more = {}) => ({
    Id,
    Role: 0,
    IsOwner: false,
    IsDeleted: false,
    ...more,
  });
  // Listed out of display order on purpose: 5 is me, 1 the owner, 2 the only one with a
  // participant, and 4 is deleted and must drop out.
  const state = stateOf({
    currentUser: me,
    currentContentUsers: [
      user(3),
      user(4, {IsDeleted: true}),
      user(2),
      user(5, {Role: 3}),
      user(1, {IsOwner: true}),
    ],
    JitsiReducer: {participant: new Map([[2, {id: '2-ab'}]])},
  });

  it('show me, the owner, who is in the call, and the rest', () => {
    expect(paticipantUsersSelector(state).map(({userId}) => userId)).toEqual([5, 1, 2, 3]);
    expect(onlinePaticipantUsersSelector(state).map(({userId}) => userId)).toEqual([2]);
    // The copied root holds the same slices, so the memoized selector must return the very same
    // array. A new one would rerender its subscribers after unrelated store changes.
    expect(paticipantUsersSelector({...state})).toBe(paticipantUsersSelector(state));
  });

  it('give my role, and none to a user who is not among them', () => {
    expect(currentUserSessionRoleSelector(state)).toBe(3);
    // Role 0 is a real role. The selector falls back with ??, so 0 survives; with || it would read
    // as null.
    expect(currentUserSessionRoleSelector({...state, currentUser: {Id: 3} as never})).toBe(0);
    expect(currentUserSessionRoleSelector({...state, currentUser: {Id: 9} as never})).toBe(null);
  });
});

// Only the first row has my id, 5, as the presenter. The last row is false because the call hasn't
// started, whoever presents.
it.each([
  [true, 5, false],
  [true, 6, true],
  [true, null, true],
  [false, 6, false],
])('in the call: %s, presenter %s: others are blocked: %s', (isStarted, presenterId, isBlocked) => {
  const state = stateOf({session: {isStarted, content: {presenterId}}, currentUser: me});
  expect(isActionBlockedByPresenterSelector(state)).toBe(isBlocked);
});

it('takes the edition default for the camera only until the user has chosen', () => {
  globalThis.__Config = {isFrontCameraByDefault: true} as never;
  // Null means not chosen and takes the default, true. A stored false is a choice and must win
  // over it.
  const choices = [null, false, true].map(isFrontCamera => stateOf({appSettings: {isFrontCamera}}));
  expect(choices.map(isFrontCameraSelector)).toEqual([true, false, true]);
  expect(isInitializingAppSelector(stateOf({appSettings: {}}))).toBe(true);
});

it('sorts folders by character code and leaves the stored list alone', () => {
  // "Z" has code 90 and "a" 97, so Zeta leads; a locale-aware comparison would put alpha first.
  const contentFolders = [{name: 'alpha'}, {name: 'Zeta'}];
  const sorted = sortedContentFoldersSelector(stateOf({session: {contentFolders}}));
  expect(sorted.map(({name}) => name)).toEqual(['Zeta', 'alpha']);
  expect(contentFolders[0].name).toBe('alpha');
});

it('finds no track without a participant', () => {
  // The map isn't empty, so the null comes from the id that is asked for and not from a lack of
  // tracks.
  const state = stateOf({JitsiReducer: {track: new Map([['-audio', {}]])}});
  expect(audioTrackByParticipantIdSelector('')(state)).toBe(null);
});

it('keeps ids numbers on the way through a stored record', () => {
  // Object keys are texts, so 12 is stored as "12" and must come back as a number, while "12-a"
  // stays text. Lookups by a numeric pageId depend on this.
  const map = new Map<string | number, string>([
    [12, 'a'],
    ['12-a', 'b'],
  ]);
  expect(objectToMap(mapToObject(map))).toEqual(map);
  const items = [{id: 1}, {id: 2}, {id: 1, isLast: true}];
  // Of two items with one id the later wins, but it keeps the place of the first.
  expect([...arrayToMapById(items, ({id}) => id)]).toEqual([
    [1, items[2]],
    [2, items[1]],
  ]);
  expect(['b', 'A', 'c'].sort(compare(text => text))).toEqual(['A', 'b', 'c']);
});

it.each([
  ['0', null],
  ['abc', null],
  ['42', 42],
])('reads the id %s as %s', (text, id) => expect(getVorlanId(text)).toBe(id));

// The user id is the number before the first dash; with nothing before it there is no user.
it.each([
  ['17-a9c2-b', 17],
  ['17', 17],
  ['-17', null],
])('participant %s is user %s', (text, id) => expect(getVorlanUserId(text)).toBe(id));

// Fractions are cut, not rounded: 59.9 stays below a minute. 3725 is 3600 + 2 * 60 + 5, and hours
// show only when there are some.
it.each([
  [59.9, '00:59'],
  [65, '01:05'],
  [3725, '1:02:05'],
  [36000, '10:00:00'],
  [-5, '00:00'],
  [Number.NaN, '00:00'],
])('%s seconds read %s', (seconds, text) => expect(secondsToHms(seconds)).toBe(text));
