import {memo} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';
import {Touchable} from '@/ui/components/buttons/Touchable';
import {palette} from '@/ui/theme/palette';
import {useTheme} from '@/ui/theme/useTheme';
import {ChatUserAvatar} from '../ChatUserAvatar';
import type {ExtendedChatRoom} from '../state/chatRoom';
import {UnreadMessagesBadge} from './UnreadMessagesBadge';

type SelectRoom = (chatRoom: ExtendedChatRoom) => void;

const iconProps = {name: 'account-multiple', type: 'material-community', size: 24} as const;

type ChatRoomPreviewProps = {
  chatRoom: ExtendedChatRoom;
  isSelected: boolean;
  onSelect: SelectRoom;
};

const ChatRoomPreview = memo(({chatRoom, isSelected, onSelect}: ChatRoomPreviewProps) => {
  const {primary} = useTheme().colors;
  const {chatRoomId, name, avatarUrl, isPrivate, isDisabled, unreadMessagesCount} = chatRoom;
  return (
    <Touchable
      role="tab"
      aria-selected={isSelected}
      aria-label={unreadMessagesCount ? `${name}, ${unreadMessagesCount} unread` : name}
      onPress={() => onSelect(chatRoom)}
    >
      <View style={[styles.ring, isSelected && {borderColor: primary}]}>
        <ChatUserAvatar
          title={isPrivate ? name : ''}
          source={{uri: avatarUrl}}
          icon={iconProps}
          isDeletedAvatar={isDisabled}
          isDecoration
        />
      </View>
      <UnreadMessagesBadge chatRoomId={chatRoomId} style={styles.badge} />
    </Touchable>
  );
});

type ChatRoomListProps = {
  selectedChatRoomId?: number;
  chatRoomList: ExtendedChatRoom[];
  onSelectChatRoom: SelectRoom;
};

export const ChatRoomList = ({
  selectedChatRoomId,
  chatRoomList,
  onSelectChatRoom,
}: ChatRoomListProps) => (
  <View style={styles.bar}>
    <ScrollView
      horizontal
      role="tablist"
      aria-label="Chats"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
    >
      {chatRoomList.map(chatRoom => (
        <ChatRoomPreview
          key={chatRoom.chatRoomId}
          chatRoom={chatRoom}
          isSelected={chatRoom.chatRoomId === selectedChatRoomId}
          onSelect={onSelectChatRoom}
        />
      ))}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    padding: 5,
    borderBottomWidth: 2 * StyleSheet.hairlineWidth,
    borderBottomColor: palette.line,
  },
  ring: {padding: 3, borderWidth: 2, borderRadius: 40, borderColor: '#fff'},
  badge: {position: 'absolute', top: 0, right: 0},
});
