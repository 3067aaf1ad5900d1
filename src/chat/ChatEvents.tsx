import {signalrEvents} from '@/core/hub/signalrEvents';
import {useSignalr} from '@/core/hub/useSignalr';
import {ChatTopic} from '@/core/records/chatTopics';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppStore} from '@/core/store/hooks';
import {useGoneRoom} from './room/useGoneRoom';
import {addMessage, addUnreadMessage, updateMessage} from './state/chatActions';
import type {ServerChatMessage} from './state/chatMessage';
import {getChatRoomId} from './state/chatRoom';
import {chatRoomMessagesSelector} from './state/chatSelectors';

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
