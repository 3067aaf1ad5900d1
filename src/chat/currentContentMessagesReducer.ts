import {createReducer} from '@reduxjs/toolkit';
import {selectChatRoom} from '@/core/actions/chatActions';
import {publicChatRoomId} from '@/core/records/chatTopics';
import {forgetAtRestart} from '@/core/store/persistence/restoredReducer';
import {withLateAnswers} from '@/core/store/withLateAnswers';
import * as chat from './state/chatActions';
import {
  changeMessage,
  type FormattedMessage,
  mergeMessages,
  mergeNewestPage,
  messageMapper,
} from './state/chatMessage';
import {type ChatRoomInfo, chatRoomsMapper} from './state/chatRoom';

export type CurrentContentMessagesState = {
  /** The rooms were asked for, with their numbers of unread messages. */
  isInited: boolean;
  /** Messages of the selected room are on their way. */
  loadMessages: boolean;
  /** The selected room has no older messages. */
  endOfList: boolean;
  /** The last page didn't come: the user's next scroll asks again. */
  isPageMissing: boolean;
  selectedChatRoomId: number;
  /** The newest first, without a gap, by the room's id */
  chatRoomsMessages: Record<number, FormattedMessage[]>;
  /** In the order of their last change */
  chatRooms: ChatRoomInfo[];
  /** Grows when events may have been missed: `useTopicMessages` then loads its messages anew. */
  returnCount: number;
};

const initialState: CurrentContentMessagesState = {
  isInited: false,
  loadMessages: false,
  endOfList: false,
  isPageMissing: false,
  selectedChatRoomId: publicChatRoomId,
  chatRoomsMessages: {},
  chatRooms: [],
  returnCount: 0,
};

const getRoom = ({chatRooms}: CurrentContentMessagesState, chatRoomId: number): ChatRoomInfo =>
  chatRooms.find(room => room.chatRoomId === chatRoomId) ?? {
    chatRoomId,
    unreadMessagesCount: 0,
    lastMessageDate: new Date().toISOString(),
    isPrivate: chatRoomId !== publicChatRoomId,
  };

const putRoom = (state: CurrentContentMessagesState, changed: ChatRoomInfo) => {
  state.chatRooms = state.chatRooms.filter(({chatRoomId}) => chatRoomId !== changed.chatRoomId);
  state.chatRooms.push(changed);
};

const messagesOf = (state: CurrentContentMessagesState, chatRoomId: number) =>
  state.chatRoomsMessages[chatRoomId] ?? [];

const reduceMessages = forgetAtRestart(
  ['isInited', 'loadMessages', 'isPageMissing'],
  createReducer(initialState, builder => {
    builder
      .addCase(chat.resetChat, ({returnCount}) => ({...initialState, returnCount}))
      .addCase(chat.chatInited, state => {
        state.isInited = true;
      })
      .addCase(selectChatRoom, (state, {payload}) => {
        state.selectedChatRoomId = payload;
        state.loadMessages = false;
        state.endOfList = false;
        state.isPageMissing = false;
      })

      // Messages
      .addCase(chat.getChatMessagesByContentIdRequest, (state, {payload}) => {
        if ((payload.chatRoomId ?? publicChatRoomId) === state.selectedChatRoomId) {
          state.loadMessages = true;
          state.isPageMissing = false;
        }
      })
      .addCase(chat.getChatMessagesByContentIdSuccess, (state, {payload}) => {
        const {chatRoomId = publicChatRoomId, messagesSkip} = payload.request;
        const page = payload.response.data.map(messageMapper);
        const messages = messagesOf(state, chatRoomId);
        const isShown = chatRoomId === state.selectedChatRoomId;
        state.loadMessages &&= !isShown;
        // Asked for before the messages were forgotten, it doesn't join on to what is there now.
        if (messagesSkip > messages.length) {
          return;
        }
        const merge = messagesSkip === 0 ? mergeNewestPage : mergeMessages;
        const merged = page.length > 0 ? merge(messages, page) : messages;
        state.chatRoomsMessages[chatRoomId] = merged;
        if (isShown) {
          // A page that brings nothing new would be asked for again and again, unless it is late itself.
          const isLast = messagesSkip === messages.length && merged.length === messages.length;
          state.endOfList = page.length === 0 || isLast;
        }
      })
      .addCase(chat.getChatMessagesByContentIdFailed, (state, {payload}) => {
        if ((payload.request.chatRoomId ?? publicChatRoomId) === state.selectedChatRoomId) {
          state.loadMessages = false;
          state.isPageMissing = true;
        }
      })
      .addCase(chat.addMessage, (state, {payload}) => {
        const {chatRoomId, message} = payload;
        const messages = messagesOf(state, chatRoomId);
        state.chatRoomsMessages[chatRoomId] = mergeMessages(messages, [messageMapper(message)]);
      })
      .addCase(chat.updateMessage, (state, {payload}) => {
        const {chatRoomId, message} = payload;
        const messages = messagesOf(state, chatRoomId);
        state.chatRoomsMessages[chatRoomId] = changeMessage(messages, messageMapper(message));
      })
      .addCase(chat.resetChatRoomsMessages, (state, {payload}) => {
        const {shownRoomId} = payload;
        state.chatRoomsMessages = {[shownRoomId]: messagesOf(state, shownRoomId)};
        state.endOfList = false;
        state.returnCount += 1;
      })

      // How far they are read
      .addCase(chat.getChatRoomsSuccess, (state, {payload}) => {
        state.chatRooms = chatRoomsMapper(payload.response.data);
      })
      .addCase(chat.addUnreadMessage, (state, {payload}) => {
        const room = getRoom(state, payload.chatRoomId);
        putRoom(state, {...room, unreadMessagesCount: room.unreadMessagesCount + 1});
      })
      .addCase(chat.updateChatRoom, (state, {payload}) => {
        const room = getRoom(state, payload.chatRoomId);
        const {lastReadMessageId} = payload;
        putRoom(state, {
          ...room,
          unreadMessagesCount: payload.unreadMessagesCount ?? room.unreadMessagesCount,
          lastMessageDate: payload.lastMessageDate || room.lastMessageDate,
          ...(lastReadMessageId && {lastReadMessageId, untoldReadMessageId: lastReadMessageId}),
        });
      })
      .addCase(chat.markMessageAsReadSuccess, (state, {payload}) => {
        const {messageId} = payload.request;
        const room = state.chatRooms.find(one => one.untoldReadMessageId === messageId);
        if (room) {
          room.untoldReadMessageId = undefined;
        }
      });
  }),
);

/** The rooms, messages and read marks of the session that is open, or was last. */
export const currentContentMessagesReducer = withLateAnswers(reduceMessages, [
  {
    request: chat.getChatRoomsRequest,
    success: chat.getChatRoomsSuccess,
    failed: chat.getChatRoomsFailed,
    changes: [chat.updateChatRoom],
  },
]);
