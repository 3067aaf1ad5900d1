import {useCallback} from 'react';
import {markMessageAsRead, selectChatRoom} from '@/core/actions/chatActions';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {selectedChatRoomSelector} from '../selectedChatRoomSelector';
import type {ExtendedChatRoom} from '../state/chatRoom';
import {extendedChatRoomsSelector} from '../state/chatSelectors';
import {ChatRoomList} from './ChatRoomList';

/** The people of the session; a press opens the chat with one of them, or with all. */
export const ChatRoomListContainer = () => {
  const dispatch = useAppDispatch();
  const {chatRoomId: leftId, lastReadMessageId} = useAppSelector(selectedChatRoomSelector) ?? {};
  const chatRoomList = useAppSelector(extendedChatRoomsSelector);

  const onSelectChatRoom = useCallback(
    ({chatRoomId}: ExtendedChatRoom) => {
      if (leftId !== undefined && lastReadMessageId) {
        dispatch(markMessageAsRead({lastReadMessageId, chatRoomId: leftId}));
      }
      dispatch(selectChatRoom(chatRoomId));
    },
    [dispatch, leftId, lastReadMessageId],
  );

  return (
    <ChatRoomList
      selectedChatRoomId={leftId}
      chatRoomList={chatRoomList}
      onSelectChatRoom={onSelectChatRoom}
    />
  );
};
