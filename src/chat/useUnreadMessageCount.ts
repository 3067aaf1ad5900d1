/** How much of the open session's chat the user hasn't read. There are no chats yet. */
export const useUnreadMessageCount = (): number => 0;
