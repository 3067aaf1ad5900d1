import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import Icon, {communityIcon} from '@/ui/components/display/Icon';
import Text, {growLines} from '@/ui/components/display/Text';
import {BaseListItem} from '@/ui/components/sheets';
import {readableOn} from '@/ui/theme/contrast';
import {useTheme} from '@/ui/theme/useTheme';
import {type ChatListEntry, MessageAssetType} from './chatListEntry';
import {getFormattedDate} from './getFormattedDate';

const MOST_COUNTED = 99;

const groupIcon = communityIcon('account-multiple');

const MessageText = ({lastMessageAssetType, lastMessageText}: ChatListEntry) =>
  lastMessageAssetType === MessageAssetType.Audio ? (
    <View style={styles.audio}>
      <Icon {...communityIcon('microphone-outline')} size={16} color="#000" />
      <Text style={styles.message}>Audio message</Text>
    </View>
  ) : (
    <Text numberOfLines={2} style={styles.message}>
      {lastMessageText}
    </Text>
  );

const UnreadCount = ({count}: {count: number}) => {
  const {primary} = useTheme().colors;
  return (
    <View style={[styles.badge, {backgroundColor: primary}]}>
      <Text
        style={[styles.badgeText, {color: readableOn(primary)}]}
        accessibilityLabel={`${count} unread`}
      >
        {count > MOST_COUNTED ? `${MOST_COUNTED}+` : count}
      </Text>
    </View>
  );
};

type ChatListItemProps = {chat: ChatListEntry; onPress: (chat: ChatListEntry) => void};

export const ChatListItem = memo(({chat, onPress}: ChatListItemProps) => (
  <BaseListItem bottomDivider onPress={() => onPress(chat)} containerStyle={styles.row}>
    <View>
      <AvatarWithInitials
        isDecoration
        size={50}
        source={{uri: chat.agentAvatarUrl}}
        title={chat.agentName || chat.agentEmail || ''}
        icon={groupIcon}
      />
      <AvatarWithInitials
        isDecoration
        size={30}
        source={{uri: chat.lastMessageSenderAvatarUrl}}
        title={chat.lastMessageSenderName || chat.lastMessageSenderEmail || ''}
        titleStyle={styles.senderInitials}
        containerStyle={styles.sender}
      />
    </View>
    <View style={styles.texts}>
      <View style={styles.line}>
        <Text numberOfLines={growLines(1)} style={styles.session}>
          {chat.sessionName}
        </Text>
        <Text style={styles.time}>{getFormattedDate(chat.lastMessageCreatedOn)}</Text>
      </View>
      <Text numberOfLines={1}>{chat.lastMessageSenderName || chat.lastMessageSenderEmail}</Text>
      <View style={styles.line}>
        <View style={styles.messageBox}>
          <MessageText {...chat} />
        </View>
        {Boolean(chat.countUnread) && <UnreadCount count={chat.countUnread ?? 0} />}
      </View>
    </View>
  </BaseListItem>
));

const styles = StyleSheet.create({
  row: {gap: 18},
  sender: {position: 'absolute', right: -8, bottom: -4},
  senderInitials: {fontSize: 15},
  texts: {flex: 1, gap: 2},
  line: {flexDirection: 'row', alignItems: 'center', gap: 10},
  session: {flex: 1, fontWeight: 'bold'},
  time: {fontSize: 12, fontWeight: '300'},
  messageBox: {flex: 1},
  message: {fontWeight: '300'},
  audio: {flexDirection: 'row', alignItems: 'center', gap: 4},
  badge: {
    minWidth: 22,
    alignItems: 'center',
    paddingVertical: 2,
    paddingHorizontal: 6,
    borderRadius: 11,
  },
  badgeText: {fontSize: 12, fontWeight: '600'},
});
