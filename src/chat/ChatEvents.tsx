import {useEffect, useRef} from 'react';
import {selectChatRoom} from '@/core/actions/chatActions';
import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {ChatTopic, publicChatRoomId} from '@/core/records/chatTopics';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {selectedChatRoomSelector} from './selectedChatRoomSelector';
import {addMessage, addUnreadMessage, updateMessage} from './state/chatActions';
import type {ServerChatMessage} from './state/chatMessage';
import {getChatRoomId} from './state/chatRoom';
import {chatRoomMessagesSelector, selectedChatRoomIdSelector} from './state/chatSelectors';

/**
 * Back to everybody when the other one of the chosen room has left. One who was never there has just been
 * asked for: what is meant for him alone must not be written to all.
 */
const useGoneRoom = () => {
  const dispatch = useAppDispatch();
  const chatRoomId = useAppSelector(selectedChatRoomIdSelector);
  const isThere = Boolean(useAppSelector(selectedChatRoomSelector));
  const seenRoomId = useRef(chatRoomId);
  useEffect(() => {
    if (isThere) {
      seenRoomId.current = chatRoomId;
    } else if (seenRoomId.current === chatRoomId) {
      dispatch(selectChatRoom(publicChatRoomId));
    }
  }, [dispatch, chatRoomId, isThere]);
};

/** Brings what others write in the open session, whichever of its screens is in front. */
export const ChatEvents = () => {
  const {dispatch, getState} = useAppStore();
  useGoneRoom();

  const isOfOpenSession = ({TopicType, TopicId}: ServerChatMessage) =>
    TopicType === ChatTopic.Session && TopicId === contentSelector(getState())?.contentId;

  useSignalr(signalrEvents.onChatMessage, (message: ServerChatMessage) => {
    if (!isOfOpenSession(message)) {
      return;
    }
    const currentUserId = currentUserIdSelector(getState());
    const chatRoomId = getChatRoomId(message, currentUserId);
    const isKnown = chatRoomMessagesSelector(chatRoomId)(getState()).some(
      ({messageId}) => messageId === message.Id,
    );
    if (message.UserId !== currentUserId && !isKnown) {
      dispatch(addUnreadMessage({chatRoomId}));
    }
    dispatch(addMessage({message, chatRoomId}));
  });

  useSignalr(signalrEvents.onChatMessageUpdated, (message: ServerChatMessage) => {
    if (isOfOpenSession(message)) {
      const chatRoomId = getChatRoomId(message, currentUserIdSelector(getState()));
      dispatch(updateMessage({message, chatRoomId}));
    }
  });

  return null;
};
