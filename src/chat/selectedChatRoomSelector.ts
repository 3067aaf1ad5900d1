import {createSelector} from '@reduxjs/toolkit';
import {extendedChatRoomsSelector, selectedChatRoomIdSelector} from './state/chatSelectors';

/** The room that the user reads in the open session. Undefined when its other one is gone. */
export const selectedChatRoomSelector = createSelector(
  selectedChatRoomIdSelector,
  extendedChatRoomsSelector,
  (selectedId, rooms) => rooms.find(({chatRoomId}) => chatRoomId === selectedId),
);
