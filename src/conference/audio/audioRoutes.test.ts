import type {AudioRoute} from '@/core/records/call';
import {followAndroid, followIphone, getFirstRouteName, hasFallenToEar} from './audioRoutes';

/** "Speaker *Phone": two routes, the second in use. */
const routes = (text: string): AudioRoute[] =>
  text.split(' ').map(word => {
    const name = word.replace('*', '');
    const type = ['Speaker', 'Phone'].includes(name) ? name : 'Bluetooth';
    return {name, type, selected: word.startsWith('*')};
  });

const write = (list?: AudioRoute[]) =>
  list?.map(({name, selected}) => (selected ? `*${name}` : name)).join(' ');

it.each([
  ['*Speaker Phone', 'Speaker'],
  ['Speaker *Phone Buds', 'Buds'],
])('of %s the first choice is %s', (list, name) => {
  expect(getFirstRouteName(routes(list))).toBe(name);
});

const [added, removed] = [1, 2];

it.each([
  // A headset is plugged in; the phone hasn't turned to it.
  ['*Speaker Phone', '*Speaker Phone Buds', 'Speaker Phone *Buds', 'Buds'],
  ['*Speaker Phone', 'Speaker Phone *Buds', 'Speaker Phone *Buds', undefined],
  // The headset in use has gone.
  ['Speaker Phone *Buds', 'Speaker *Phone', '*Speaker Phone', 'Speaker'],
  ['Speaker Phone *Buds', '*Speaker Phone', '*Speaker Phone', undefined],
  // Nothing has changed, but the phone does otherwise than the user has chosen.
  ['Speaker *Phone', '*Speaker Phone', undefined, 'Phone'],
  ['*Speaker Phone', '*Speaker Phone', undefined, undefined],
])('Android: %s, then %s', (stored, fresh, kept, sendTo) => {
  const update = followAndroid({stored: routes(stored), fresh: routes(fresh)}, false);
  expect([write(update.routes), update.sendTo]).toEqual([kept, sendTo]);
});

it.each([
  ['*Speaker', 'EARPIECE', undefined, true],
  ['*Speaker', 'EARPIECE', 'SPEAKER', true],
  // It was so before, or the user wants it so.
  ['*Speaker', 'EARPIECE', 'EARPIECE', false],
  ['*Phone', 'EARPIECE', 'SPEAKER', false],
  ['*Speaker', 'SPEAKER', undefined, false],
])('Android: %s was chosen, then %s after %s', (chosen, output, lastOutput, hasFallen) => {
  const change = {
    stored: routes(`${chosen} ${chosen === '*Phone' ? 'Speaker' : 'Phone'}`),
    fresh: routes('Speaker *Phone'),
  };
  expect(hasFallenToEar(change, output, lastOutput)).toBe(hasFallen);
  if (hasFallen) {
    expect(followAndroid(change, true)).toEqual({
      routes: routes('*Speaker Phone'),
      sendTo: 'Speaker',
    });
  }
});

it.each([
  [added, '*Speaker Phone', 'Speaker Phone *Buds', 'Speaker Phone *Buds', undefined],
  [removed, 'Speaker Phone *Buds', 'Speaker *Phone', '*Speaker Phone', 'Speaker'],
  [removed, 'Speaker *Phone Buds', '*Speaker Phone', 'Speaker *Phone', 'Phone'],
  [0, 'Speaker *Phone', '*Speaker Phone', undefined, 'Phone'],
])('iPhone, reason %s: %s, then %s', (reason, stored, fresh, kept, sendTo) => {
  const update = followIphone({stored: routes(stored), fresh: routes(fresh), reason});
  expect([write(update.routes), update.sendTo]).toEqual([kept, sendTo]);
});
