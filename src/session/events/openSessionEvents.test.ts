import {closeSessionRequest} from '@/core/actions/sessionActions';
import type {RootState} from '@/core/store/rootReducer';
import {openSessionEvents} from './OpenSessionEvents';

jest.mock('@/core/hub/HubEvents', () => ({}));

it.each([
  [5, ['ADD_NOTIFICATION', closeSessionRequest.type]],
  [6, []],
])('session %i is deleted while 5 is open: %j', (contentID, types) => {
  const state = {session: {content: {contentId: 5}}} as RootState;
  const actions = openSessionEvents.onNotifyContentDeleted?.(state, {contentID});
  expect(actions?.map(({type}) => type)).toEqual(types);
});

it.each([
  ['bridge-2.example.com', 1],
  ['localhost:4800', 1],
  ['http://bridge.example.com', 0],
  ['bridge.example.com/other?', 0],
  ['user@stranger.example', 0],
  [null, 1],
])('a call moves to the server %s: %d', (server, count) => {
  const actions = openSessionEvents.onVideoBridgeSwitched?.({} as RootState, server);
  expect(actions).toHaveLength(count);
});
