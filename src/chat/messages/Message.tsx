import {Animated, StyleSheet, View} from 'react-native';
import Text from '@/ui/components/display/Text';
import {toInk} from '@/ui/theme/contrast';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {ChatUserAvatar} from '../ChatUserAvatar';
import {type FormattedMessage, FormattedMessageType} from '../state/chatMessage';
import {TranslatableText} from '../translation/TranslatableText';
import {AudioMessage} from './AudioMessage';
import {MessageBubble} from './MessageBubble';
import {MessageSeparator} from './MessageSeparator';
import type {MessageRow} from './messageRow';
import {useSlideIn} from './useSlideIn';

type MessageProps = MessageRow & {
  messageData: FormattedMessage;
  /** As far as they are loaded. */
  isOldest: boolean;
  /** The signed-in user wrote it. */
  isAuthor: boolean;
  withTranslation: boolean;
  withAnimation: boolean;
  isFirstUnreadMessage: boolean;
};

export const Message = ({
  day,
  time,
  messageData,
  isOldest,
  isAuthor,
  withTranslation,
  withAnimation,
  isFirstUnreadMessage,
}: MessageProps) => {
  const {primary} = useTheme().colors;
  const slide = useSlideIn(messageData.messageId, withAnimation);
  const {user, messageText, type, url, duration} = messageData;
  const userName = user?.Name ?? 'Unknown User';
  const side = isAuthor ? 'right' : 'left';
  return (
    <View>
      {day !== undefined && (
        <View style={isOldest && styles.overRow}>
          <MessageSeparator title={day} />
        </View>
      )}
      {isFirstUnreadMessage && <MessageSeparator title="Unread Messages" color={toInk(primary)} />}
      <Animated.View style={[styles.row, isAuthor && styles.ownRow, slide]}>
        <View style={styles.avatarPlace}>
          {time !== undefined && (
            <ChatUserAvatar
              title={userName}
              source={{uri: user?.AvatarUrl}}
              isDeletedAvatar={Boolean(user?.IsAccountDeleted)}
              isDecoration
            />
          )}
        </View>
        <View style={[styles.column, isAuthor && styles.ownColumn]}>
          {time !== undefined && (
            <Text style={styles.author}>
              {userName}, {time}
            </Text>
          )}
          <MessageBubble
            color={isAuthor ? '#f5f5f5' : '#E1F5FD'}
            tail={time === undefined ? undefined : side}
          >
            {type === FormattedMessageType.Audio && (
              <AudioMessage url={url} mmsDuration={duration} />
            )}
            {messageText !== '' && (
              <TranslatableText
                messageId={messageData.messageId}
                messageText={messageText}
                withTranslation={withTranslation}
              />
            )}
          </MessageBubble>
        </View>
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // The day goes when older messages come. It takes none of the row's height, or what is read would jump.
  overRow: {position: 'absolute', bottom: '100%', left: 0, right: 0},
  row: {flexDirection: 'row', marginHorizontal: 5, marginBottom: 5},
  ownRow: {flexDirection: 'row-reverse'},
  avatarPlace: {width: 50},
  column: {flex: 1, alignItems: 'flex-start'},
  ownColumn: {alignItems: 'flex-end'},
  author: {marginHorizontal: 10, marginBottom: 2, fontSize: 11, color: palette.inactive},
});
