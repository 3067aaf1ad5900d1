/*
 * Builds the list of the caller's chat rooms, with the last message of each, and counts them. Both
 * calls start from chatsOf, which walks the listed sessions, pairs their rooms with the latest
 * message the caller may read, and sorts them. Only the list call makes records, searches and cuts
 * a page, so the count ignores the search.
 */
import type {Session} from '../../../world/types';
import type {Area, TenantCall} from '../../calls';
import {mayRead, roomFor, roomsOf} from '../chat/rooms';
import {listedSessions} from '../sessions';
import {isSearched, pageOf} from './lists';

/**
 * An id that is null or unknown is no error: name and email are then undefined and the avatar is
 * null.
 */
const person = ({service, world}: TenantCall, userId: number | null) => {
  const account = world.accounts.find(({id}) => id === userId);
  return {
    name: account?.name,
    email: account?.email,
    avatarUrl: account?.avatarPath ? `${service.address}${account.avatarPath}` : null,
  };
};

/**
 * findLast takes the last match in stored order and compares no dates, so it relies on messages
 * being appended in the order they are written.
 */
const lastMessageOf = ({world, account}: TenantCall, session: Session, room: number) =>
  world.chats.messages.findLast(
    message =>
      message.contentId === session.id &&
      message.topicType === 1 &&
      mayRead(message, account.id) &&
      roomFor(message, account.id) === room,
  );

/** The rooms in which something was said, the latest first. */
const chatsOf = (call: TenantCall) =>
  listedSessions(call)
    .flatMap(session =>
      roomsOf(call.world, session, call.account.id).flatMap(room => {
        // A room without a UserId is looked up as room 0, which has to be what roomFor gives for
        // its messages.
        const last = lastMessageOf(call, session, room.UserId ?? 0);
        return last ? {session, room, last} : [];
      }),
    )
    .sort((one, other) => other.last.createdOn.localeCompare(one.last.createdOn));

const chatRecord = (
  call: TenantCall,
  {session, room, last}: ReturnType<typeof chatsOf>[number],
) => {
  const agent = person(call, room.UserId);
  const sender = person(call, last.userId);
  return {
    AgentId: room.UserId,
    AgentName: agent.name,
    AgentEmail: agent.email,
    AgentAvatarUrl: agent.avatarUrl,
    CountUnread: room.UnreadedMessagesCount,
    LastMessageAssetType: last.sound ? 1 : 0,
    LastMessageCreatedOn: last.createdOn,
    LastMessageSenderName: sender.name,
    LastMessageSenderEmail: sender.email,
    LastMessageSenderAvatarUrl: sender.avatarUrl,
    LastMessageText: last.text,
    SessionId: session.id,
    SessionName: session.name,
  };
};

export const chatListCalls: Area = ({tenant}) => {
  tenant.get('/api/chatmessage/chats/byuser/count', call => chatsOf(call).length);

  tenant.post('/api/chatmessage/chats/byuser', call =>
    pageOf(
      call,
      chatsOf(call)
        .map(chat => chatRecord(call, chat))
        .filter(({AgentName, SessionName}) => isSearched(call, AgentName, SessionName)),
    ),
  );
};
