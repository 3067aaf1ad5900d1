import {type ChatMessage, topicType} from '../../../world/chats';
import {peopleOf, roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Session} from '../../../world/types';
import type {World} from '../../../world/world';
import type {TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {findPage} from '../media/mediaRecords';
import {findSession} from '../sessionRecords';

/** The right to write in a session. */
const sendMessages = 18;

export const publicRoom = 0;

/** A private room has the id of the other one. */
export const roomFor = ({userId, receiverId}: ChatMessage, readerId: number) =>
  !receiverId ? publicRoom : userId === readerId ? receiverId : userId;

export const mayRead = ({userId, receiverId}: ChatMessage, readerId: number) =>
  !receiverId || userId === readerId || receiverId === readerId;

export const markKey = (contentId: number, userId: number, room: number) =>
  `${contentId}/${userId}/${room}`;

const personRecord = ({service, world}: TenantCall, userId: number) => {
  const person = world.accounts.find(({id}) => id === userId);
  return (
    person && {
      Id: userId,
      Name: person.name,
      AvatarUrl: person.avatarPath ? `${service.address}${person.avatarPath}` : null,
      IsAccountDeleted: person.isDeleted,
    }
  );
};

export const messageRecord = (call: TenantCall, message: ChatMessage) => {
  const {sound, receiverId} = message;
  const {address} = call.service;
  return {
    Id: message.id,
    Message: message.text,
    CreatedOn: message.createdOn,
    UserId: message.userId,
    User: personRecord(call, message.userId),
    ReceiverId: receiverId,
    Receiver: receiverId ? personRecord(call, receiverId) : null,
    TopicType: message.topicType,
    TopicId: message.topicId,
    Asset: sound && {
      Type: 1,
      Url: sound.url.startsWith('/') ? `${address}${sound.url}` : sound.url,
      Duration: sound.duration,
    },
  };
};

/** Refuses a topic that isn't the session's own, or that the caller may not see. */
export const checkTopic = (call: TenantCall, session: Session, type: number, id: number) => {
  const contentId = {
    [topicType.session]: () => id,
    [topicType.page]: () => findPage(call, id).session.id,
    [topicType.answer]: () => call.world.forms.answers.find(answer => answer.id === id)?.contentId,
  }[type]?.();
  if (contentId !== session.id) {
    throw notFound('The discussion');
  }
};

export const demandWriting = ({world, account}: TenantCall, session: Session) => {
  const role = roleIn(world, session, account.id);
  if (role === undefined || !sessionPermissions(role).includes(sendMessages)) {
    throw new Refusal(403, 'You may not write in this session.');
  }
};

/** Keeps a message and tells those who may read it, its author included. */
export const publish = (
  call: TenantCall,
  message: Omit<ChatMessage, 'id' | 'createdOn' | 'userId'>,
) => {
  const {service, world, account} = call;
  const session = findSession(call, message.contentId);
  demandWriting(call, session);
  checkTopic(call, session, message.topicType, message.topicId);
  const people = peopleOf(world, session);
  if (message.receiverId && !people.includes(message.receiverId)) {
    throw new Refusal(400, 'This user has left the session.');
  }
  const sent: ChatMessage = {
    ...message,
    id: world.nextId(),
    userId: account.id,
    createdOn: new Date().toISOString(),
  };
  world.chats.messages.push(sent);
  service.hub.send('onChatMessage', [messageRecord(call, sent)], {
    contentId: session.id,
    userIds: people.filter(userId => mayRead(sent, userId)),
  });
};

/** The rooms of a session in which something was said, as one of its users sees them. */
export const roomsOf = ({chats}: World, session: Session, readerId: number) => {
  const rooms = new Map<number, ChatMessage[]>([[publicRoom, []]]);
  for (const message of chats.messages) {
    if (
      message.contentId === session.id &&
      message.topicType === topicType.session &&
      mayRead(message, readerId)
    ) {
      const room = roomFor(message, readerId);
      rooms.set(room, [...(rooms.get(room) ?? []), message]);
    }
  }
  return [...rooms].map(([room, messages]) => {
    const lastRead = chats.readMarks.get(markKey(session.id, readerId, room));
    const isUnread = ({id, userId}: ChatMessage) => userId !== readerId && id > (lastRead ?? 0);
    return {
      UserId: room || null,
      UnreadedMessagesCount: messages.filter(isUnread).length,
      LastReadedMessageId: lastRead,
      LastMessageDate: messages.at(-1)?.createdOn ?? '',
    };
  });
};
