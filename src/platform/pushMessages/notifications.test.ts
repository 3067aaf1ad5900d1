import type {Notification} from 'expo-notifications';
import {isPush, toNotice, toPushMessage} from './notifications';

jest.mock('expo-notifications', () => ({}));

const notification = (content: object, trigger: object | null) =>
  ({date: 0, request: {identifier: 'n1', content, trigger}}) as Notification;

const data = {Type: 'Invite', ContentId: '7'};

it.each([
  {
    phone: 'Android',
    trigger: {type: 'push', remoteMessage: {messageId: 'm1', data}},
    messageId: 'm1',
  },
  {
    phone: "Android's list",
    trigger: {type: 'push', channelId: null},
    content: {data: {...data, 'google.message_id': 'n1'}},
    messageId: 'n1',
  },
  {
    phone: 'iOS',
    trigger: {
      type: 'push',
      payload: {...data, aps: {badge: 1}, 'gcm.message_id': '1', 'google.c.a.e': '1'},
    },
    messageId: 'n1',
  },
])('a push on $phone gives the texts that the service sent', ({trigger, content, messageId}) => {
  const push = notification({title: 'Invitation', body: null, data: {}, ...content}, trigger);
  expect(isPush(push)).toBe(true);
  expect(toPushMessage(push)).toEqual({messageId, title: 'Invitation', body: undefined, data});
});

it("the app's own notice is no push", () => {
  const notice = notification({title: 'Missed call', body: null, data}, null);
  expect(isPush(notice)).toBe(false);
  expect(toNotice(notice)).toEqual({id: 'n1', title: 'Missed call', body: undefined, data});
});
