import {createAction} from '@reduxjs/toolkit';

/** The id of the room that the open session's chat shows. */
export const selectChatRoom = createAction<number>('[CHAT]SELECT_CHAT_ROOM');
/** Tells the service how far the user has read a room. */
export const markMessageAsRead = createAction<{lastReadMessageId?: number; chatRoomId: number}>(
  'MARK_MESSAGE_AS_READ',
);
