import {memo, useRef, useState} from 'react';
import type {FormattedMessage} from '../state/chatMessage';
import {MessageList, type MessageListHandle} from './MessageList';
import {countBelow, MaxMessagesCountTo} from './reading';
import {useFollowNewest} from './useFollowNewest';

type DiscussMessageListProps = {
  messagesList: FormattedMessage[];
  isLoadingPrevMessages: boolean;
  withTranslation?: boolean;
  onEndReached: (isNewScroll: boolean) => void;
};

/** The messages about a page or an answer. What is read there isn't counted. */
export const DiscussMessageListContainer = memo((props: DiscussMessageListProps) => {
  const {messagesList} = props;
  const list = useRef<MessageListHandle>(null);
  const [idsInView, setIdsInView] = useState<number[]>([]);
  useFollowNewest(list, messagesList, idsInView);
  return (
    <MessageList
      {...props}
      ref={list}
      isScrollToBeginAvailable={
        countBelow(messagesList, idsInView) > MaxMessagesCountTo.showScrollButton
      }
      onViewableItemsChanged={setIdsInView}
    />
  );
});
