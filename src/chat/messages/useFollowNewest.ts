import {type RefObject, useEffect, useRef} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {useLatest} from '@/ui/hooks/useLatest';
import type {FormattedMessage} from '../state/chatMessage';
import type {MessageListHandle} from './MessageList';
import {countBelow, MaxMessagesCountTo} from './reading';

/**
 * Scrolls to new messages while the user reads the last ones, and always to the user's own. Further up the
 * list stays where it is.
 */
export const useFollowNewest = (
  list: RefObject<MessageListHandle | null>,
  messages: FormattedMessage[],
  idsInView: number[],
  onOwnMessage?: () => void,
) => {
  const currentUserId = useAppSelector(currentUserIdSelector);
  const latest = useLatest({messages, idsInView, currentUserId, onOwnMessage});
  const seenId = useRef<number>(undefined);
  const newestId = messages[0]?.messageId;

  useEffect(() => {
    const before = seenId.current;
    seenId.current = newestId;
    if (before === undefined || newestId === undefined || newestId <= before) {
      return;
    }
    const {messages, idsInView, currentUserId, onOwnMessage} = latest.current;
    const isOwn = messages[0].userId === currentUserId;
    if (isOwn) {
      onOwnMessage?.();
    }
    const arrived = messages.findIndex(({messageId}) => messageId <= before);
    const wasBelow = countBelow(messages, idsInView) - Math.max(0, arrived);
    if (isOwn || wasBelow < MaxMessagesCountTo.scrollToBegin) {
      // The list must know the new row before it can go there.
      const timer = setTimeout(() => list.current?.scrollToNewest());
      return () => clearTimeout(timer);
    }
  }, [newestId, latest, list]);
};
