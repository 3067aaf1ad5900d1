/** What the last message of a chat is. */
export const MessageAssetType = {Unknown: 0, Audio: 1} as const;

export type ServerChat = {
  AgentAvatarUrl?: string | null;
  AgentEmail?: string | null;
  AgentId?: number | null;
  AgentName?: string | null;
  CountUnread?: number | null;
  LastMessageAssetType?: number | null;
  LastMessageCreatedOn?: string | null;
  LastMessageSenderAvatarUrl?: string | null;
  LastMessageSenderEmail?: string | null;
  LastMessageSenderName?: string | null;
  LastMessageText?: string | null;
  SessionId: number;
  SessionName?: string | null;
};

/** A room of a session in which the user takes part. The agent is the other one; everybody's room has none. */
export const chatListMapper = (chats: ServerChat[]) =>
  chats.map(chat => ({
    agentAvatarUrl: chat.AgentAvatarUrl,
    agentEmail: chat.AgentEmail,
    agentId: chat.AgentId,
    agentName: chat.AgentName,
    countUnread: chat.CountUnread,
    lastMessageAssetType: chat.LastMessageAssetType,
    lastMessageCreatedOn: chat.LastMessageCreatedOn,
    lastMessageSenderAvatarUrl: chat.LastMessageSenderAvatarUrl,
    lastMessageSenderEmail: chat.LastMessageSenderEmail,
    lastMessageSenderName: chat.LastMessageSenderName,
    lastMessageText: chat.LastMessageText,
    sessionId: chat.SessionId,
    sessionName: chat.SessionName,
  }));

export type ChatListEntry = ReturnType<typeof chatListMapper>[number];

export const getChatKey = ({sessionId, agentId}: ChatListEntry) => `${sessionId}_${agentId}`;
