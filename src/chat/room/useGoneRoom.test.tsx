import {act, renderHook} from '@testing-library/react-native';
import type {PropsWithChildren} from 'react';
import {Provider} from 'react-redux';
import {selectChatRoom} from '@/core/actions/chatActions';
import {
  changeContentUserSessionRoleSignalr,
  removeContentUserSignalr,
  setContentUsers,
} from '@/core/actions/userActions';
import {REVIEWER_ACCESS_RESTRICTED_MESSAGE} from '@/core/messages';
import {SessionUserRole} from '@/core/permissions/roles';
import type {ContentUser} from '@/core/records/contentUser';
import {startStore} from '@/testing/startStore';
import {chatSaga} from '../chatSaga';
import {getChatRoomsSuccess} from '../state/chatActions';
import {selectedChatRoomIdSelector} from '../state/chatSelectors';
import {useGoneRoom} from './useGoneRoom';

const [everyone, ben, maria, gus] = [0, 12, 13, 14];

const people = [
  {Id: ben, Name: 'Ben'},
  {Id: maria, Name: 'Maria', Role: SessionUserRole.Reviewer},
  {Id: gus, Name: 'Gus', IsDeleted: true},
] as ContentUser[];

const benBecomesReviewer = changeContentUserSessionRoleSignalr({
  contentId: 7,
  userId: ben,
  role: SessionUserRole.Reviewer,
});
const benLeaves = removeContentUserSignalr({userId: ben});
const mariaMayWrite = setContentUsers([{Id: maria, Name: 'Maria'} as ContentUser]);
const gusHasWritten = getChatRoomsSuccess({
  request: {contentId: 7},
  response: {status: 200, data: [{UserId: gus, UnreadedMessagesCount: 1}]},
});

it.each([
  {name: 'one who leaves meanwhile', actions: [selectChatRoom(ben), benLeaves], left: everyone},
  {
    name: 'one who becomes a Reviewer',
    actions: [selectChatRoom(ben), benBecomesReviewer],
    left: everyone,
    told: [REVIEWER_ACCESS_RESTRICTED_MESSAGE],
  },
  {name: 'one who left while the session was closed', before: gus, actions: [], left: everyone},
  {
    name: 'a Reviewer',
    actions: [selectChatRoom(maria)],
    left: maria,
    told: [REVIEWER_ACCESS_RESTRICTED_MESSAGE],
  },
  {
    name: 'a Reviewer who may write later',
    actions: [selectChatRoom(maria), mariaMayWrite],
    left: maria,
    told: [REVIEWER_ACCESS_RESTRICTED_MESSAGE],
  },
  {
    name: 'one who has left, until the rooms are there',
    actions: [selectChatRoom(gus), gusHasWritten],
    left: gus,
  },
  {
    name: 'one who has left, again, after another one who is missing',
    actions: [selectChatRoom(ben), selectChatRoom(maria), benLeaves, selectChatRoom(ben)],
    left: ben,
    told: [REVIEWER_ACCESS_RESTRICTED_MESSAGE],
  },
])('shows room $left after a press on $name', ({before = everyone, actions, left, told = []}) => {
  const store = startStore({
    workflows: [chatSaga],
    state: {currentContentMessages: {selectedChatRoomId: before}},
  });
  store.dispatch(setContentUsers(people));
  renderHook(useGoneRoom, {
    wrapper: ({children}: PropsWithChildren) => <Provider store={store}>{children}</Provider>,
  });
  for (const action of actions) {
    act(() => void store.dispatch(action));
  }
  expect(selectedChatRoomIdSelector(store.getState())).toBe(left);
  expect(store.notices()).toEqual(told);
});
