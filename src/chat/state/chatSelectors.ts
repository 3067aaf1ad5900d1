import {createSelector} from '@reduxjs/toolkit';
import {arrayToMapById} from '@/core/helpers/collections';
import {SessionUserRole} from '@/core/permissions/roles';
import {publicChatRoomId} from '@/core/records/chatTopics';
import {userSelector} from '@/core/selectors/userSelectors';
import {currentContentUsersSelector} from '@/core/selectors/usersSelectors';
import type {RootState} from '@/core/store/rootReducer';
import type {FormattedMessage} from './chatMessage';
import {compareExtendedChatRooms, extendedChatRoomMapper, publicRoomMapper} from './chatRoom';

export const isChatInitedSelector = (state: RootState) => state.currentContentMessages.isInited;
export const loadMessagesSelector = (state: RootState) => state.currentContentMessages.loadMessages;
export const endOfListSelector = (state: RootState) => state.currentContentMessages.endOfList;
export const isPageMissingSelector = (state: RootState) =>
  state.currentContentMessages.isPageMissing;
export const chatReturnCountSelector = (state: RootState) =>
  state.currentContentMessages.returnCount;
export const selectedChatRoomIdSelector = (state: RootState) =>
  state.currentContentMessages.selectedChatRoomId;
export const chatRoomsSelector = (state: RootState) => state.currentContentMessages.chatRooms;

const noMessages: FormattedMessage[] = [];
export const chatRoomMessagesSelector = (chatRoomId: number) => (state: RootState) =>
  state.currentContentMessages.chatRoomsMessages[chatRoomId] ?? noMessages;

/** Everybody's room, and one for each person whom the user can meet in the session. */
export const extendedChatRoomsSelector = createSelector(
  chatRoomsSelector,
  currentContentUsersSelector,
  userSelector,
  (chatRooms, users, currentUser) => {
    const roomsById = arrayToMapById(chatRooms, ({chatRoomId}) => chatRoomId);
    // Somebody who has left and come back can be listed twice: then the present record counts.
    const present = users.filter(({IsDeleted}) => !IsDeleted);
    const people = arrayToMapById([...users, ...present], ({Id}) => Id);
    const privateRooms = [...people.values()]
      .filter(({Id, Role}) => Id !== currentUser?.Id && Role !== SessionUserRole.Reviewer)
      .map(user => extendedChatRoomMapper(user, roomsById.get(user.Id)))
      .filter(room => room !== null);
    const publicRoom = publicRoomMapper(roomsById.get(publicChatRoomId));
    return [publicRoom, ...privateRooms].sort(compareExtendedChatRooms);
  },
);
