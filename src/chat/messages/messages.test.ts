import {ExternalTriggerTypes} from '@/core/triggers/externalTriggerTypes';
import {isPushOfRoom} from '../room/isPushOfRoom';
import type {FormattedMessage} from '../state/chatMessage';
import {getMessageRow} from './messageRow';
import {getReadMark, getUnreadStep} from './reading';

const [me, ben] = [3, 12];

const message = (messageId: number, userId = ben, messageDate = ''): FormattedMessage => ({
  messageId,
  messageText: '',
  messageDate,
  userId,
  type: 'text',
  url: '',
  duration: 0,
});

const downFrom = (newest: number, length: number) =>
  Array.from({length}, (_, index) => message(newest - index));

// The tests run in UTC or elsewhere: local noon is the same day everywhere.
const at = (text: string) => new Date(`${text}:00`).toISOString();

it.each([
  {at: '2024-03-08T11:00', before: undefined, day: 'Today', time: '11:00'},
  {at: '2024-03-08T11:00', before: '2024-03-08T10:59', day: undefined, time: '11:00'},
  {at: '2024-03-08T11:00', before: '2024-03-07T23:59', day: 'Today', time: '11:00'},
  {at: '2024-03-07T23:59', before: '2024-03-06T23:59', day: 'Yesterday', time: '23:59'},
  {at: '2024-03-06T08:05', before: undefined, day: 'Wednesday', time: '08:05'},
  {at: '2024-03-01T08:05', before: undefined, day: 'Friday, March 1, 2024', time: '08:05'},
])('writes $day, $time over a message of $at after one of $before', row => {
  const now = new Date('2024-03-08T12:00:00');
  const previous = row.before ? message(1, ben, at(row.before)) : undefined;
  expect(getMessageRow(message(2, ben, at(row.at)), previous, now)).toEqual({
    day: row.day,
    time: row.time,
  });
});

it('groups what one author writes within a minute', () => {
  const [first, second] = ['2024-03-08T10:00:00Z', '2024-03-08T10:00:59Z'];
  expect(getMessageRow(message(2, ben, second), message(1, ben, first)).time).toBeUndefined();
  expect(getMessageRow(message(2, me, second), message(1, ben, first)).time).toBeDefined();
});

const free = {isLoading: false, mayLoadOlder: true};
it.each([
  {step: 'scroll', unreadCount: 3, held: 25, paging: free},
  {step: 'loadOlder', unreadCount: 30, held: 25, paging: free},
  {step: 'wait', unreadCount: 30, held: 25, paging: {...free, isLoading: true}},
  {step: 'end', unreadCount: 30, held: 25, paging: {...free, mayLoadOlder: false}},
  {step: 'end', unreadCount: 101, held: 25, paging: free},
  {step: 'end', unreadCount: 0, held: 25, paging: free},
])('with $unreadCount unread of $held on the phone the list goes to: $step', one => {
  const reading = {messages: downFrom(60, one.held), unreadCount: one.unreadCount};
  expect(getUnreadStep(reading, one.paging)).toBe(one.step);
});

const messages = [message(10, me), ...downFrom(9, 9)];
it.each([
  {name: 'all are read', inView: [10, 9, 8], unreadCount: 3, last: 6, mark: [0, 9]},
  {name: 'some are read', inView: [7, 6], unreadCount: 3, last: 6, mark: [2, 7]},
  {name: 'nothing new came into view', inView: [7, 6], unreadCount: 2, last: 7, mark: undefined},
  {name: 'older ones are looked at', inView: [3, 2], unreadCount: 2, last: 7, mark: undefined},
  {name: 'an own message alone is in view', inView: [10], unreadCount: 3, last: 6, mark: undefined},
])('counts what is left when $name', ({inView, unreadCount, last, mark}) => {
  const reading = {messages, unreadCount, lastReadMessageId: last, currentUserId: me};
  const found = getReadMark(reading, inView);
  expect(found && [found.unreadMessagesCount, found.lastReadMessageId]).toEqual(mark);
});

const push = {ContentId: '7', UserId: '12', ReceiverId: ''};
it.each([
  ['to all, in the room of all', push, 0, true],
  ['to all, in a private room', push, 12, false],
  ['of Ben, in his room', {...push, ReceiverId: '3'}, 12, true],
  ['of Ben, in the room of all', {...push, ReceiverId: '3'}, 0, false],
  ['of another session', {...push, ContentId: '8'}, 0, false],
  ['about a page', {...push, TopicType: '2'}, 0, false],
])('a push %s needs no banner: %#', (_, payload, room, isShown) => {
  const trigger = {type: ExternalTriggerTypes.PrivateChatMessage, payload};
  expect(isPushOfRoom(trigger, 7, room)).toBe(isShown);
});
