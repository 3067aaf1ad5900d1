import {useEffect, useRef} from 'react';
import {selectChatRoom} from '@/core/actions/chatActions';
import {publicChatRoomId} from '@/core/records/chatTopics';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {selectedChatRoomSelector} from '../selectedChatRoomSelector';
import {selectedChatRoomIdSelector} from '../state/chatSelectors';

/**
 * Back to "Everyone" when the chosen room disappears, also while the session was closed. A room that is missing
 * already when it is chosen stays chosen, without a field: a word for one person must not go to everybody.
 */
export const useGoneRoom = () => {
  const dispatch = useAppDispatch();
  const chatRoomId = useAppSelector(selectedChatRoomIdSelector);
  const isThere = Boolean(useAppSelector(selectedChatRoomSelector));
  const lastRoomId = useRef(chatRoomId);
  useEffect(() => {
    const isSameRoom = lastRoomId.current === chatRoomId;
    lastRoomId.current = chatRoomId;
    if (isSameRoom && !isThere) {
      dispatch(selectChatRoom(publicChatRoomId));
    }
  }, [dispatch, chatRoomId, isThere]);
};
