import {publicChatRoomId} from '@/core/records/chatTopics';
import type {ContentUser} from '@/core/records/contentUser';
import type {ServerChatMessage} from './chatMessage';

/** A room as the service lists it. The names are spelt so. */
export type ServerChatRoom = {
  /** The other one in a private room; null for the room of all. */
  UserId: number | null;
  UnreadedMessagesCount: number;
  LastReadedMessageId?: number | null;
  LastMessageDate?: string | null;
};

/** How far the user has read a room. */
export type ChatRoomInfo = {
  chatRoomId: number;
  unreadMessagesCount: number;
  lastReadMessageId?: number;
  lastMessageDate: string;
  isPrivate: boolean;
  /** Read here, and not yet told to the service. */
  untoldReadMessageId?: number;
};

/** A room with the name and picture of whom one meets there. */
export type ExtendedChatRoom = ChatRoomInfo & {
  abbreviation: string;
  name: string;
  avatarUrl?: string | null;
  /** The other one has left, or has no account any more. */
  isDisabled: boolean;
};

export const chatRoomsMapper = (rooms: ServerChatRoom[]): ChatRoomInfo[] =>
  rooms.map(room => ({
    chatRoomId: room.UserId ?? publicChatRoomId,
    unreadMessagesCount: room.UnreadedMessagesCount,
    lastReadMessageId: room.LastReadedMessageId ?? undefined,
    lastMessageDate: room.LastMessageDate ?? '',
    isPrivate: Boolean(room.UserId),
  }));

/** The first letters of the first two words. */
export const getAbbreviation = (name?: string | null): string =>
  (name ?? '')
    .split(' ')
    .slice(0, 2)
    .map(word => [...word][0] ?? '')
    .join('')
    .toUpperCase();

const emptyRoom = (chatRoomId: number): ChatRoomInfo => ({
  chatRoomId,
  unreadMessagesCount: 0,
  lastMessageDate: '',
  isPrivate: chatRoomId !== publicChatRoomId,
});

/** Null for somebody who has left and with whom nothing was said. */
export const extendedChatRoomMapper = (
  user: ContentUser,
  room?: ChatRoomInfo,
): ExtendedChatRoom | null =>
  user.IsDeleted && !room
    ? null
    : {
        ...(room ?? emptyRoom(user.Id)),
        abbreviation: getAbbreviation(user.Name),
        name: user.Name,
        avatarUrl: user.AvatarUrl,
        isDisabled: Boolean(user.IsDeleted || user.IsAccountDeleted),
      };

export const publicRoomMapper = (room?: ChatRoomInfo): ExtendedChatRoom => ({
  ...(room ?? emptyRoom(publicChatRoomId)),
  abbreviation: '',
  name: 'Everyone',
  isDisabled: false,
});

/** The room of all first, then where something was said last. */
export const compareExtendedChatRooms = (a: ExtendedChatRoom, b: ExtendedChatRoom): number =>
  Number(a.isPrivate) - Number(b.isPrivate) ||
  (a.lastMessageDate > b.lastMessageDate ? -1 : Number(a.lastMessageDate < b.lastMessageDate));

/** A private room is named after the other one. */
export const getChatRoomId = (
  {UserId, ReceiverId}: Pick<ServerChatMessage, 'UserId' | 'ReceiverId'>,
  currentUserId?: number,
): number => {
  if (!ReceiverId) {
    return publicChatRoomId;
  }
  return UserId === currentUserId ? ReceiverId : UserId;
};
