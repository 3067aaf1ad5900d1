import {useCallback} from 'react';
import {StyleSheet, View} from 'react-native';
import {userSessionPermissionSelector} from '@/core/permissions/permissionChecks';
import {SessionPermission} from '@/core/permissions/permissionCodes';
import {ChatTopic, publicChatRoomId} from '@/core/records/chatTopics';
import {contentSelector} from '@/core/selectors/sessionSelectors';
import {useAppDispatch, useAppSelector, useAppStore} from '@/core/store/hooks';
import {useOffline} from '@/ui/hooks/useOffline';
import {InputMessageContainer} from '../input/InputMessageContainer';
import {selectedChatRoomSelector} from '../selectedChatRoomSelector';
import {getNextMessages} from '../state/chatActions';
import {
  chatRoomMessagesSelector,
  endOfListSelector,
  isPageMissingSelector,
  loadMessagesSelector,
  selectedChatRoomIdSelector,
} from '../state/chatSelectors';
import {ChatMessageListContainer} from './ChatMessageListContainer';
import {ChatRoomLabelContainer} from './ChatRoomLabel';
import {useRoomPushFilter} from './useRoomPushFilter';

const ChatRoomContainer = ({chatRoomId}: {chatRoomId: number}) => {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();
  const {isOfflineMode} = useOffline();
  const contentId = useAppSelector(contentSelector)?.contentId;
  const chatRoom = useAppSelector(selectedChatRoomSelector);
  const messagesList = useAppSelector(chatRoomMessagesSelector(chatRoomId));
  const isLoading = useAppSelector(loadMessagesSelector);
  const isEndReached = useAppSelector(endOfListSelector);
  const isPageMissing = useAppSelector(isPageMissingSelector);
  const mayWrite = useAppSelector(
    userSessionPermissionSelector(SessionPermission.SendChatMessages),
  );
  useRoomPushFilter(contentId, chatRoomId);

  const onEndReached = useCallback(
    (isNewScroll: boolean) => {
      const state = getState();
      const isAsked = loadMessagesSelector(state) || endOfListSelector(state);
      // After a failure only the user asks again.
      if (contentId !== undefined && !isAsked && (isNewScroll || !isPageMissingSelector(state))) {
        dispatch(getNextMessages({contentId, chatRoomId}));
      }
    },
    [dispatch, getState, contentId, chatRoomId],
  );

  const isEmpty = messagesList.length === 0;
  return (
    <View style={styles.area}>
      <ChatMessageListContainer
        chatRoom={chatRoom}
        messagesList={messagesList}
        // The first page is asked for until it comes.
        isLoadingPrevMessages={isLoading || (isEmpty && isPageMissing && !isOfflineMode)}
        mayLoadOlder={!isEndReached && !isPageMissing && !isOfflineMode}
        onEndReached={onEndReached}
      />
      {chatRoom && <ChatRoomLabelContainer chatRoom={chatRoom} />}
      {chatRoom && mayWrite && !chatRoom.isDisabled && contentId !== undefined && (
        <InputMessageContainer
          topicId={contentId}
          topicType={ChatTopic.Session}
          receiverId={chatRoomId === publicChatRoomId ? null : chatRoomId}
          messagesList={messagesList}
          isListWhole={isEndReached}
          loadNewest={() =>
            dispatch(getNextMessages({contentId, chatRoomId, notSkipMessages: true}))
          }
          isDisabled={isEmpty && isLoading}
        />
      )}
    </View>
  );
};

/** Each room begins with its own place in the list, its own text and its own unread messages. */
export const SelectedChatRoom = () => {
  const chatRoomId = useAppSelector(selectedChatRoomIdSelector);
  return <ChatRoomContainer key={chatRoomId} chatRoomId={chatRoomId} />;
};

const styles = StyleSheet.create({area: {flex: 1}});
