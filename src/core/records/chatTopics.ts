/** What a message belongs to. */
export const ChatTopic = {Session: 1, Page: 2, Answer: 3} as const;

/** The room for everybody in the session. A private room has the other user's id. */
export const publicChatRoomId = 0;
