import {configureStore} from '@reduxjs/toolkit';
import createSagaMiddleware from 'redux-saga';
import {resetAppData} from '@/core/actions/appActions';
import {selectChatRoom} from '@/core/actions/chatActions';
import {getUserSuccess} from '@/core/actions/loginActions';
import {discardWaitingWork, updateSessionDetails} from '@/core/actions/sessionActions';
import {ApiConnectionError} from '@/core/api/apiErrors';
import {apiFetch} from '@/core/api/apiFetch';
import type {ApiRequest} from '@/core/api/apiTypes';
import {watchRequest} from '@/core/api/requestWatcher';
import type {ContentUser} from '@/core/records/contentUser';
import type {CurrentUser} from '@/core/records/currentUser';
import {restoreState} from '@/core/store/persistence/restoredReducer';
import {rootReducer} from '@/core/store/rootReducer';
import {files} from '@/platform/files';
import {chatSaga} from './chatSaga';
import {keepUnsentMessage} from './input/unsentMessages';
import {addMessage, addUnreadMessage, getNextMessages, updateChatRoom} from './state/chatActions';
import type {ServerChatMessage} from './state/chatMessage';
import {getAbbreviation, getChatRoomId} from './state/chatRoom';
import {chatRoomMessagesSelector, extendedChatRoomsSelector} from './state/chatSelectors';

jest.mock('@/core/api/apiFetch', () => ({apiFetch: jest.fn()}));
jest.mock('@/core/logging/log', () => ({log: jest.fn()}));
jest.mock('@/platform/files', () => ({
  files: {
    documentsPath: 'file:///documents',
    exists: async () => true,
    list: async () => ['1.aac', '2.aac'],
    remove: jest.fn(),
  },
}));

const contentId = 7;
const [me, ben, gus] = [3, 12, 15];

const message = (Id: number, more: Partial<ServerChatMessage> = {}): ServerChatMessage => ({
  Id,
  Message: `Text ${Id}`,
  CreatedOn: `2026-03-02T08:${String(Id % 60).padStart(2, '0')}:00Z`,
  UserId: ben,
  TopicType: 1,
  TopicId: contentId,
  ...more,
});

const settled = () => new Promise(resolve => setTimeout(resolve));

/** A service that holds messages 1 to `last.Id` in each room. */
const start = (users: Partial<ContentUser>[] = []) => {
  const last = {Id: 60};
  const asked: string[] = [];
  const held = {answers: undefined as Promise<unknown> | undefined, isAway: false};
  jest.mocked(apiFetch).mockImplementation((async ({data}: {data: ApiRequest}) => {
    const {url, params = {}} = data;
    asked.push(`${url.split('/')[3]} ${params.messagesSkip ?? JSON.stringify(data.data) ?? ''}`);
    const ids = Array.from({length: last.Id}, (_, index) => index + 1);
    const end = Math.max(0, ids.length - Number(params.messagesSkip));
    const page = ids.slice(Math.max(0, end - 25), end).map(id => message(id));
    const {isAway} = held;
    const rooms = [{UserId: null, UnreadedMessagesCount: last.Id - 56, LastReadedMessageId: 56}];
    await held.answers;
    if (isAway) {
      throw new ApiConnectionError();
    }
    return {status: 200, data: url.includes('/chats/') ? rooms : page};
  }) as typeof apiFetch);
  const fresh = rootReducer(undefined, {type: 'START'});
  const saga = createSagaMiddleware();
  const store = configureStore({
    preloadedState: {
      ...fresh,
      currentUser: {Id: me} as typeof fresh.currentUser,
      currentContentUsers: users as ContentUser[],
      session: {...fresh.session, content: {contentId}},
    },
    reducer: rootReducer,
    middleware: getDefault => getDefault({thunk: false, serializableCheck: false}).concat(saga),
  });
  saga.run(watchRequest);
  saga.run(chatSaga);
  const ids = (room = 0) =>
    chatRoomMessagesSelector(room)(store.getState()).map(({messageId}) => messageId);
  const put = async (action: Parameters<typeof store.dispatch>[0]) => {
    store.dispatch(action);
    await settled();
  };
  return {put, ids, asked, last, held, state: store.getState};
};

const downFrom = (newest: number, length: number) =>
  Array.from({length}, (_, index) => newest - index);

const older = getNextMessages({contentId, chatRoomId: 0});

it('holds each message once and in order, whatever comes first', async () => {
  const {put, ids, last} = start();
  await put(addMessage({message: message(60), chatRoomId: 0}));
  await put(updateSessionDetails());
  expect(ids()).toEqual(downFrom(60, 25));
  await put(older);
  last.Id = 61;
  await put(addMessage({message: message(61), chatRoomId: 0}));
  await put(addMessage({message: message(61), chatRoomId: 0}));
  expect(ids()).toEqual(downFrom(61, 51));
});

it.each([
  ['joins what came meanwhile on to what was there', 70, downFrom(70, 60)],
  ['begins anew when more came than one page holds', 200, downFrom(200, 25)],
])('after a return it %s', async (_, newest, expected) => {
  const {put, ids, last} = start();
  await put(updateSessionDetails());
  await put(older);
  last.Id = newest;
  await put(updateSessionDetails());
  expect(ids()).toEqual(expected);
});

it('drops an older page that was asked for before the messages were forgotten', async () => {
  const {put, ids, last, held} = start();
  await put(updateSessionDetails());
  await put(older);
  let answer = () => {};
  held.answers = new Promise<void>(resolve => {
    answer = resolve;
  });
  await put(older);
  held.answers = undefined;
  last.Id = 300;
  await put(updateSessionDetails());
  answer();
  await settled();
  expect(ids()).toEqual(downFrom(300, 25));
});

it('takes the same page twice for no end of the chat', async () => {
  const {put, ids, state} = start();
  await put(updateSessionDetails());
  await Promise.all([put(older), put(selectChatRoom(0)), put(older)]);
  expect(ids()).toHaveLength(50);
  expect(state().currentContentMessages.endOfList).toBe(false);
});

it('takes a failed page for no end of the chat', async () => {
  const {put, ids, held, state} = start();
  await put(updateSessionDetails());
  held.isAway = true;
  await put(older);
  expect(state().currentContentMessages).toMatchObject({
    loadMessages: false,
    endOfList: false,
    isPageMissing: true,
  });
  held.isAway = false;
  await put(older);
  expect(ids()).toHaveLength(50);
});

it('tells what was read before it takes over the counts of the service', async () => {
  const {put, asked, state} = start();
  await put(updateChatRoom({chatRoomId: 0, unreadMessagesCount: 0, lastReadMessageId: 60}));
  await put(updateSessionDetails());
  expect(asked.indexOf('markAsRead {"messageId":60}')).toBeLessThan(asked.indexOf('chats '));
  asked.length = 0;
  await put(updateSessionDetails());
  expect(asked).not.toContain('markAsRead {"messageId":60}');
  expect(state().currentContentMessages.chatRooms).toMatchObject([{unreadMessagesCount: 4}]);
});

it('counts a message that comes while the counts are on their way', async () => {
  const {put, last, held, state} = start();
  let answer = () => {};
  held.answers = new Promise<void>(resolve => {
    answer = resolve;
  });
  await put(updateSessionDetails());
  last.Id = 61;
  await put(addUnreadMessage({chatRoomId: 0}));
  answer();
  await settled();
  expect(state().currentContentMessages.chatRooms).toMatchObject([{unreadMessagesCount: 5}]);
});

it('keeps what is read while the counts are on their way', async () => {
  const {put, held, state} = start();
  await put(updateSessionDetails());
  let answer = () => {};
  held.answers = new Promise<void>(resolve => {
    answer = resolve;
  });
  await put(updateSessionDetails());
  const read = {chatRoomId: 0, unreadMessagesCount: 0, lastReadMessageId: 60};
  await put(updateChatRoom(read));
  answer();
  await settled();
  expect(state().currentContentMessages.chatRooms).toMatchObject([
    {...read, untoldReadMessageId: 60},
  ]);
});

it('shows nothing of another session, though a message was just sent there', async () => {
  const {put, ids} = start();
  await put(getNextMessages({contentId: contentId + 1, chatRoomId: 0, notSkipMessages: true}));
  expect(ids()).toEqual([]);
});

it('loads a room when it is first looked at', async () => {
  const {put, ids, asked} = start();
  await put(selectChatRoom(ben));
  await put(selectChatRoom(0));
  await put(selectChatRoom(ben));
  expect(ids(ben)).toHaveLength(25);
  expect(asked).toHaveLength(2);
});

it('offers each person one room, the latest first', async () => {
  const person = (Id: number, Name: string, more = {}) => ({Id, Name, Role: 0, ...more});
  const {put, state} = start([
    person(me, 'Ann Berger'),
    person(ben, 'Ben Okafor', {IsDeleted: true}),
    person(14, 'Tuan', {IsDeleted: true}),
    person(16, 'Rita Review', {Role: 3}),
    person(gus, 'Gus Lindqvist', {IsAccountDeleted: true}),
    person(18, 'Petra Holm'),
    person(ben, 'Ben Okafor'),
  ]);
  await put(addUnreadMessage({chatRoomId: ben}));
  await put(addMessage({message: message(9, {UserId: me, ReceiverId: 18}), chatRoomId: 18}));
  const rooms = extendedChatRoomsSelector(state());
  expect(rooms.map(({name, isDisabled}) => [name, isDisabled])).toEqual([
    ['Everyone', false],
    ['Ben Okafor', false],
    ['Petra Holm', false],
    ['Gus Lindqvist', true],
  ]);
});

it('forgets at a restart that messages were on their way', () => {
  const stored = {...rootReducer(undefined, {type: 'START'}).currentContentMessages};
  const restored = rootReducer(
    undefined,
    restoreState({currentContentMessages: {...stored, loadMessages: true}}),
  );
  expect(restored.currentContentMessages.loadMessages).toBe(false);
});

it("removes the recordings that a user gives up, and no other user's", async () => {
  const {put} = start();
  const speak = async (Id: number) => {
    const data = {Id, TenantId: 10} as CurrentUser;
    await put(getUserSuccess({request: undefined, response: {data, status: 200}}));
    const recording = {path: `[DOCUMENTS_PATH]/voiceMessages/${Id}.aac`, duration: 900};
    await put(keepUnsentMessage({id: Id, place: '7', recording}));
  };
  await speak(1);
  await put(resetAppData());
  await speak(2);
  expect(files.remove).not.toHaveBeenCalled();
  await put(discardWaitingWork());
  expect(jest.mocked(files.remove).mock.calls).toEqual([['file:///documents/voiceMessages/2.aac']]);
});

it.each([
  [{UserId: me, ReceiverId: ben}, ben],
  [{UserId: ben, ReceiverId: me}, ben],
  [{UserId: ben}, 0],
])('finds the room of a message %p', (who, room) => {
  expect(getChatRoomId(who, me)).toBe(room);
});

it.each([
  ['Maria del Carmen', 'MD'],
  ['Ann  Berger', 'A'],
  ['', ''],
])('shortens "%s" to "%s"', (name, letters) => {
  expect(getAbbreviation(name)).toBe(letters);
});
