import {useAppSelector} from '@/core/store/hooks';
import {chatRoomsSelector} from './state/chatSelectors';

/** How much the user hasn't read: in one room, or in the open session's whole chat. */
export function useUnreadMessageCount(): number;
export function useUnreadMessageCount(chatRoomId: number): number | undefined;
export function useUnreadMessageCount(chatRoomId?: number) {
  const rooms = useAppSelector(chatRoomsSelector);
  return chatRoomId === undefined
    ? rooms.reduce((sum, {unreadMessagesCount}) => sum + unreadMessagesCount, 0)
    : rooms.find(room => room.chatRoomId === chatRoomId)?.unreadMessagesCount;
}
