import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findSession} from '../sessionRecords';
import {
  checkTopic,
  markKey,
  mayRead,
  messageRecord,
  publicRoom,
  publish,
  roomFor,
  roomsOf,
} from './rooms';

/** A message that the caller may read. */
export const findMessage = (call: TenantCall, messageId: unknown) => {
  const message = call.world.chats.messages.find(({id}) => id === messageId);
  if (!message || !mayRead(message, call.account.id)) {
    throw notFound('The message');
  }
  findSession(call, message.contentId);
  return message;
};

export const messageCalls: Area = ({tenant}) => {
  tenant.get('/api/chatmessage/bycontent/:id', call => {
    const {world, account, query} = call;
    const session = findSession(call, call.id('id'));
    const [type, topicId, skip, take] = [
      query.topicType,
      query.topicId,
      query.messagesSkip,
      query.messagesTake,
    ].map(Number);
    checkTopic(call, session, type, topicId);
    const room = Number(query.userId ?? publicRoom);
    const messages = world.chats.messages.filter(
      message =>
        message.topicType === type &&
        message.topicId === topicId &&
        mayRead(message, account.id) &&
        roomFor(message, account.id) === room,
    );
    const end = Math.max(0, messages.length - skip);
    return messages
      .slice(Math.max(0, end - take), end)
      .map(message => messageRecord(call, message));
  });

  tenant.get('/api/chatmessage/chats/bycontent/:id', call =>
    roomsOf(call.world, findSession(call, call.id('id')), call.account.id),
  );

  tenant.post('/api/chatmessage/markasread', call => {
    const {world, account, body} = call;
    const message = findMessage(call, body.messageId);
    const key = markKey(message.contentId, account.id, roomFor(message, account.id));
    world.chats.readMarks.set(key, Math.max(message.id, world.chats.readMarks.get(key) ?? 0));
  });

  tenant.post('/api/chatmessage', call => {
    const {contentId, topicId, topicType, message, receiverId = null} = call.body;
    if (typeof message !== 'string' || !message) {
      throw new Refusal(400, 'The message is empty.');
    }
    publish(call, {contentId, topicId, topicType, receiverId, text: message, sound: null});
  });

  tenant.post('/api/chatmessage/file', call => {
    const {ContentId, TopicId, TopicType, Url, Duration, ReceiverId = null} = call.body;
    const path = URL.canParse(Url) ? new URL(Url).pathname : '';
    if (!call.world.blobs.has(path)) {
      throw new Refusal(400, 'The recording has not arrived.');
    }
    publish(call, {
      contentId: ContentId,
      topicId: TopicId,
      topicType: TopicType,
      receiverId: ReceiverId,
      text: '',
      sound: {url: Url, duration: Duration},
    });
  });
};
