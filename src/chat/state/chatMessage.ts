import type {ChatTopic} from '@/core/records/chatTopics';

export const FormattedMessageType = {Text: 'text', Audio: 'audio'} as const;

/** What can hang on a message. Anything else shows as its text. */
export const ServerMessageAssetTypes = {Audio: 1} as const;

/** So many messages come at once. */
export const messagesTake = 25;

type MessageUser = {
  Id: number;
  Name: string;
  AvatarUrl?: string | null;
  IsAccountDeleted?: boolean;
};

/** A message as the service sends it. */
export type ServerChatMessage = {
  Id: number;
  Message?: string | null;
  CreatedOn: string;
  UserId: number;
  User?: MessageUser | null;
  /** Nobody: the message is for everybody. */
  ReceiverId?: number | null;
  Receiver?: MessageUser | null;
  TopicType: (typeof ChatTopic)[keyof typeof ChatTopic];
  TopicId: number;
  Asset?: {Type: number; Url?: string | null; Duration?: number | null} | null;
};

export type FormattedMessage = {
  messageId: number;
  messageText: string;
  messageDate: string;
  userId: number;
  user?: MessageUser | null;
  type: (typeof FormattedMessageType)[keyof typeof FormattedMessageType];
  /** Where the voice message lies; empty for a text. */
  url: string;
  /** Of the voice message, in milliseconds */
  duration: number;
  receiver?: MessageUser | null;
  receiverId?: number | null;
};

export const messageMapper = (message: ServerChatMessage): FormattedMessage => ({
  messageId: message.Id,
  messageText: message.Message ?? '',
  messageDate: message.CreatedOn,
  userId: message.UserId,
  user: message.User,
  type:
    message.Asset?.Type === ServerMessageAssetTypes.Audio
      ? FormattedMessageType.Audio
      : FormattedMessageType.Text,
  url: message.Asset?.Url ?? '',
  duration: message.Asset?.Duration ?? 0,
  receiver: message.Receiver,
  receiverId: message.ReceiverId,
});

/** The newest first, each once. Of two with one id the first list's counts. */
export const mergeMessages = (
  messages: FormattedMessage[],
  others: FormattedMessage[],
): FormattedMessage[] => {
  const known = new Set(messages.map(({messageId}) => messageId));
  const added = others.filter(({messageId}) => !known.has(messageId) && known.add(messageId));
  return [...messages, ...added].sort((a, b) => b.messageId - a.messageId);
};

/** Takes over what was changed in a message; one that isn't held is none of this list's. */
export const changeMessage = (
  messages: FormattedMessage[],
  changed: FormattedMessage,
): FormattedMessage[] =>
  messages.map(message =>
    message.messageId === changed.messageId ? {...message, ...changed} : message,
  );

/**
 * Adds the newest page to what is held. Where the two don't touch, messages lie between them that were
 * never loaded: then what lies before the page goes, and comes again as the user scrolls back.
 */
export const mergeNewestPage = (
  messages: FormattedMessage[],
  page: FormattedMessage[],
): FormattedMessage[] => {
  const ids = page.map(({messageId}) => messageId);
  const isWhole = page.length < messagesTake;
  const oldestId = Math.min(...ids);
  const newestId = Math.max(...ids);
  return isWhole || messages.some(({messageId}) => messageId === oldestId)
    ? mergeMessages(page, messages)
    : mergeMessages(
        page,
        messages.filter(({messageId}) => messageId > newestId),
      );
};
