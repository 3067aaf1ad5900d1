/** The messages of all sessions, pages and answers. */
export type Chats = {messages: unknown[]};

export const createChats = (): Chats => ({messages: []});
