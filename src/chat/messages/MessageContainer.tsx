import {memo, useMemo} from 'react';
import {currentUserIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import type {FormattedMessage} from '../state/chatMessage';
import {Message} from './Message';
import {getMessageRow} from './messageRow';

type MessageContainerProps = {
  messageData: FormattedMessage;
  /** The next older one, if it is there. */
  previousMessageData?: FormattedMessage;
  /** When it began: the day over a message is named from it. */
  today: number;
  withTranslation: boolean;
  withAnimation: boolean;
  isFirstUnreadMessage: boolean;
};

export const MessageContainer = memo(
  ({previousMessageData, today, ...props}: MessageContainerProps) => {
    const {messageData} = props;
    const currentUserId = useAppSelector(currentUserIdSelector);
    const row = useMemo(
      () => getMessageRow(messageData, previousMessageData, new Date(today)),
      [messageData, previousMessageData, today],
    );
    return (
      <Message
        {...props}
        {...row}
        isOldest={!previousMessageData}
        isAuthor={messageData.userId === currentUserId}
      />
    );
  },
);
