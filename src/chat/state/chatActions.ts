import {createAction} from '@reduxjs/toolkit';
import {createRequestActions, createSessionReadActions} from '@/core/actions/createRequestActions';
import type {ServerChatMessage} from './chatMessage';
import type {ServerChatRoom} from './chatRoom';

// What comes live
type InRoom = {message: ServerChatMessage; chatRoomId: number};
export const addMessage = createAction<InRoom>('[CHAT]ADD_MESSAGE');
export const updateMessage = createAction<InRoom>('[CHAT]UPDATE_MESSAGE');
export const addUnreadMessage = createAction<{chatRoomId: number}>('ADD_UNREAD_MESSAGE');

/** Forgets everything that is known of the open session's chat. */
export const resetChat = createAction('[CHAT]RESET_CURRENT_MESSAGES');
/** Forgets the messages, which may have changed. Those on the screen stay until the new ones are there. */
export const resetChatRoomsMessages = createAction<{shownRoomId: number}>(
  '[CHAT]RESET_CHAT_ROOMS_MESSAGES',
);
export const chatInited = createAction('[CHAT]CHAT_INITED');

export const getNextMessages = createAction<{
  contentId: number;
  chatRoomId: number;
  /** Begins with the newest message again. */
  notSkipMessages?: boolean;
}>('[CHAT]GET_NEXT_MESSAGES');

export const updateChatRoom = createAction<{
  chatRoomId: number;
  unreadMessagesCount?: number;
  lastReadMessageId?: number;
  lastMessageDate?: string;
}>('UPDATE_CHAT_ROOM');

// Calls of the service
export type MessagesPage = {
  contentId: number;
  topicId: number;
  topicType: number;
  chatRoomId?: number;
  messagesSkip: number;
  messagesTake: number;
};
export const {
  request: getChatMessagesByContentIdRequest,
  success: getChatMessagesByContentIdSuccess,
  failed: getChatMessagesByContentIdFailed,
} = createSessionReadActions<MessagesPage, ServerChatMessage[]>('GET_CHAT_MESSAGES_BY_CONTENT_ID');
export const {
  request: getChatRoomsRequest,
  success: getChatRoomsSuccess,
  failed: getChatRoomsFailed,
} = createSessionReadActions<{contentId: number}, ServerChatRoom[]>('GET_CHAT_ROOMS');
export const {request: markMessageAsReadRequest, success: markMessageAsReadSuccess} =
  createRequestActions<{messageId: number}>('MARK_MESSAGE_AS_READ');
