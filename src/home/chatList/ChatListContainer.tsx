import {useFocusEffect} from '@react-navigation/native';
import {useCallback, useRef} from 'react';
import {chatRequests} from '@/chat/chatRequests';
import {
  APP_DEFAULT_ERROR_MESSAGE,
  UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
} from '@/core/messages';
import {navigateToRoute} from '@/core/navigation/navigationService';
import {routes} from '@/core/navigation/routes';
import {publicChatRoomId} from '@/core/records/chatTopics';
import {useAppDispatch} from '@/core/store/hooks';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {useSearchedList} from '@/ui/hooks/useSearchedList';
import {navigateToChat} from '../shortcutActions';
import {ChatList} from './ChatList';
import {ChatListItem} from './ChatListItem';
import {type ChatListEntry, chatListMapper, getChatKey, type ServerChat} from './chatListEntry';

export const CHATS_BY_PAGE = 25;

/** The user's chats of all sessions. */
const ChatListContainer = () => {
  const dispatch = useAppDispatch();
  const apiFetch = useApiFetch();
  const {isOfflineMode} = useOffline();

  const getChats = useCallback(
    async (searchQuery: string, skip = 0, pageSize = CHATS_BY_PAGE) => {
      const pageNumber = Math.ceil(skip / pageSize + 1);
      const request = chatRequests.getChatListRequest({searchQuery, pageNumber, pageSize});
      return chatListMapper((await apiFetch(request)).data as ServerChat[]);
    },
    [apiFetch],
  );
  const {listProps, startAnew, updateItems} = useSearchedList<ChatListEntry>({
    getKey: getChatKey,
    pageSize: CHATS_BY_PAGE,
    getItems: (text, skip, take) => getChats(text.trim(), skip, take),
    errorMessage: APP_DEFAULT_ERROR_MESSAGE,
    offlineErrorMessage: UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK,
  });

  /** What was read and written elsewhere shows when the user is back. */
  const onReturn = useRef<() => void>(undefined);
  useFocusEffect(
    useCallback(() => {
      onReturn.current?.();
      onReturn.current = undefined;
    }, []),
  );

  const openChat = useCallback(
    (chat: ChatListEntry) => {
      const {sessionId, agentId, sessionName} = chat;
      const isSame = (other: ChatListEntry) => getChatKey(other) === getChatKey(chat);
      // The list stays where it was.
      onReturn.current = () =>
        getChats(sessionName ?? '').then(
          found => updateItems(isSame, found.find(isSame) ?? {}),
          error => console.warn('A chat stays as it was listed', error),
        );
      dispatch(navigateToChat({contentId: sessionId, chatRoomId: agentId || publicChatRoomId}));
    },
    [dispatch, getChats, updateItems],
  );

  const startChat = () => {
    // The new one stands on top.
    onReturn.current = startAnew;
    navigateToRoute(routes.SelectChat);
  };

  const renderItem = useCallback(
    ({item}: {item: ChatListEntry}) => <ChatListItem chat={item} onPress={openChat} />,
    [openChat],
  );

  return (
    <ChatList
      {...listProps}
      renderItem={renderItem}
      isOfflineMode={isOfflineMode}
      onStartChat={startChat}
    />
  );
};

export default ChatListContainer;
