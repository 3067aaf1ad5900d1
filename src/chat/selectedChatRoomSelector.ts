/** The room that the user reads in the open session. There are no chats yet, so there is none. */
export const selectedChatRoomSelector = (): {
  chatRoomId: number;
  lastReadMessageId?: number;
} | null => null;
