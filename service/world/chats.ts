import {sampleMessages} from './chatSamples';

/** What a message belongs to: its session, a page or an answer. */
export const topicType = {session: 1, page: 2, answer: 3};

export type ChatMessage = {
  id: number;
  contentId: number;
  topicType: number;
  topicId: number;
  userId: number;
  /** The only one who may read it beside its author; null: everybody. */
  receiverId: number | null;
  text: string;
  createdOn: string;
  sound: {url: string; duration: number} | null;
};

export type Chats = {
  /** The latest is the last. */
  messages: ChatMessage[];
  /** The newest message that a user has read in a room, by "session/user/room". */
  readMarks: Map<string, number>;
};

export const createChats = (): Chats => sampleMessages();
