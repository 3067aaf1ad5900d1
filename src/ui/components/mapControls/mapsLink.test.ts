/*
 * Checks the link that `getMapsLink` builds, with one table row for each pairing of system and
 * place. Whole strings are compared, so the order of the parameters counts too.
 */
import {getMapsLink} from './mapsLink';

const coords = {latitude: 52.5, longitude: -1.25};
/**
 * The space, `&` and `#` would end or split the query if they went into a link unencoded.
 */
const address = 'Main St 1 & 2 #3';
const encoded = 'Main%20St%201%20%26%202%20%233';
const search = 'https://www.google.com/maps/search/?api=1';

it.each([
  ['ios', {coords, address, placeId: 'p&1'}, `maps://?q=${encoded}`],
  ['ios', {coords}, 'maps://?q=52.5,-1.25'],
  ['ios', {coords: {latitude: 0, longitude: 5}}, 'maps://?q='],
  ['android', {coords, address, placeId: 'p&1'}, `${search}&query=52.5,-1.25&query_place_id=p%261`],
  ['android', {address, placeId: 'p&1'}, `geo:0,0?q=${encoded}`],
  ['android', {}, 'geo:0,0?q='],
  ['web', {address}, `${search}&query=${encoded}`],
] as const)('opens a place on %s: %j', (system, place, link) => {
  expect(getMapsLink(place, system)).toBe(link);
});
