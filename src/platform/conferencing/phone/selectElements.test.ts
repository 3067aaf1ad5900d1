/*
 * Runs selectors against one small document and compares how many elements each finds, not which
 * ones.
 */
import {DOMParser} from '@xmldom/xmldom';
import {selectElements} from './selectElements';

/**
 * The `status` elements lie at two depths to tell the kinds of step apart: `status` finds both,
 * `:scope>status` only the outer one.
 */
const presence = new DOMParser().parseFromString(
  `<presence><x xmlns="http://jabber.org/protocol/muc#user"><status code="110"/></x>
   <jingle><content name="audio"><transport/></content><content name="video"><transport id="v"/></content></jingle>
   <status>away</status></presence>`,
  'text/xml',
).documentElement;

it.each([
  [':scope>x[*|xmlns="http://jabber.org/protocol/muc#user"]>status[code="110"]', 1],
  [`:scope>x[*|xmlns='other']>status`, 0],
  ['status', 2],
  [':scope>status', 1],
  ['jingle>content>transport', 2],
  [':scope>jingle>content[name="video"]>transport[id="v"]', 1],
  [':scope>[*|xmlns="http://jabber.org/protocol/muc#user"]>status', 1],
  ['jingle transport', 2],
])('%s selects %s', (selector, count) => {
  expect(selectElements(presence as never, selector)).toHaveLength(count);
});
