import {createAction} from '@reduxjs/toolkit';

/** The id of the room that the open session's chat shows. */
export const selectChatRoom = createAction<number>('[CHAT]SELECT_CHAT_ROOM');
