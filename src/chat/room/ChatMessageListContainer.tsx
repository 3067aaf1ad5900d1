import {useIsFocused} from '@react-navigation/native';
import {memo, useEffect, useMemo, useRef, useState} from 'react';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppDispatch, useAppSelector} from '@/core/store/hooks';
import {useIsInFront} from '@/ui/hooks/useIsInFront';
import {MessageList, type MessageListHandle} from '../messages/MessageList';
import {
  countBelow,
  findFirstUnread,
  getReadMark,
  getUnreadStep,
  MaxMessagesCountTo,
  type Reading,
} from '../messages/reading';
import {useFollowNewest} from '../messages/useFollowNewest';
import {updateChatRoom} from '../state/chatActions';
import type {FormattedMessage} from '../state/chatMessage';
import type {ExtendedChatRoom} from '../state/chatRoom';
import {isChatInitedSelector} from '../state/chatSelectors';

type ChatMessageListProps = {
  chatRoom?: ExtendedChatRoom;
  messagesList: FormattedMessage[];
  isLoadingPrevMessages: boolean;
  /** There may be older messages, and they can be asked for now. */
  mayLoadOlder: boolean;
  onEndReached: (isNewScroll: boolean) => void;
};

/** Leads to the first unread message, and from then on counts what comes into view as read. */
export const ChatMessageListContainer = memo(
  ({chatRoom, mayLoadOlder, ...props}: ChatMessageListProps) => {
    const {messagesList: messages, isLoadingPrevMessages: isLoading, onEndReached} = props;
    const {chatRoomId, unreadMessagesCount: unreadCount = 0, lastReadMessageId} = chatRoom ?? {};
    const dispatch = useAppDispatch();
    const currentUserId = useAppSelector(currentUserIdSelector);
    const isOffline = useAppSelector(isOfflineModeSelector);
    // A push leads here while the session still loads: its messages can come before their counts.
    const isCounted = useAppSelector(isChatInitedSelector) || isOffline;
    // What lies behind another tab of the session, or comes while the phone is dark, doesn't count as read.
    const isFocused = useIsFocused();
    const isInFront = useIsInFront();
    const isSeen = isFocused && isInFront;
    const list = useRef<MessageListHandle>(null);
    const [idsInView, setIdsInView] = useState<number[]>([]);
    const [isScrollToUnreadEnds, setIsScrollToUnreadEnds] = useState(false);
    const [firsUnreadMessageId, setFirstUnreadMessageId] = useState<number>();

    const reading: Reading = useMemo(
      () => ({messages, unreadCount, lastReadMessageId, currentUserId}),
      [messages, unreadCount, lastReadMessageId, currentUserId],
    );

    useEffect(() => {
      if (isScrollToUnreadEnds || firsUnreadMessageId !== undefined) {
        return;
      }
      const step = getUnreadStep(reading, {isLoading: isLoading || !isCounted, mayLoadOlder});
      if (step === 'end') {
        setIsScrollToUnreadEnds(true);
      } else if (step === 'loadOlder') {
        onEndReached(false);
      } else if (step === 'scroll') {
        setFirstUnreadMessageId(findFirstUnread(reading)?.messageId);
      }
    }, [
      isScrollToUnreadEnds,
      firsUnreadMessageId,
      reading,
      isLoading,
      isCounted,
      mayLoadOlder,
      onEndReached,
    ]);

    useEffect(() => {
      if (firsUnreadMessageId !== undefined) {
        list.current
          ?.scrollToMessage(firsUnreadMessageId)
          .finally(() => setIsScrollToUnreadEnds(true));
      }
    }, [firsUnreadMessageId]);

    const isFirstUnreadInView =
      firsUnreadMessageId !== undefined && idsInView.includes(firsUnreadMessageId);
    useEffect(() => {
      if (isFirstUnreadInView) {
        setIsScrollToUnreadEnds(true);
      }
    }, [isFirstUnreadInView]);

    useEffect(() => {
      const mark = isScrollToUnreadEnds && isSeen ? getReadMark(reading, idsInView) : undefined;
      if (mark && chatRoomId !== undefined) {
        dispatch(updateChatRoom({chatRoomId, ...mark}));
      }
    }, [isScrollToUnreadEnds, isSeen, reading, idsInView, chatRoomId, dispatch]);

    // A user who writes has read what was there.
    useFollowNewest(list, messages, idsInView, () => {
      const newest = messages.find(({userId}) => userId !== currentUserId);
      if (unreadCount > 0 && chatRoomId !== undefined) {
        const lastReadMessageId = newest?.messageId;
        dispatch(updateChatRoom({chatRoomId, unreadMessagesCount: 0, lastReadMessageId}));
      }
    });

    return (
      <MessageList
        {...props}
        ref={list}
        withTranslation
        firsUnreadMessageId={firsUnreadMessageId}
        isScrollToUnreadEnds={isScrollToUnreadEnds}
        isScrollToBeginAvailable={
          isScrollToUnreadEnds &&
          countBelow(messages, idsInView) > MaxMessagesCountTo.showScrollButton
        }
        onViewableItemsChanged={setIdsInView}
      />
    );
  },
);
