import {useAppSelector} from '@/core/store/hooks';
import {extendedChatRoomsSelector} from './state/chatSelectors';

/**
 * How much the user hasn't read: in one room, or in all that the open session's chat shows. Rooms
 * that don't show, as those of Reviewers, are left out: the user couldn't read them.
 */
export function useUnreadMessageCount(): number;
export function useUnreadMessageCount(chatRoomId: number): number | undefined;
export function useUnreadMessageCount(chatRoomId?: number) {
  const rooms = useAppSelector(extendedChatRoomsSelector);
  return chatRoomId === undefined
    ? rooms.reduce((sum, {unreadMessagesCount}) => sum + unreadMessagesCount, 0)
    : rooms.find(room => room.chatRoomId === chatRoomId)?.unreadMessagesCount;
}
