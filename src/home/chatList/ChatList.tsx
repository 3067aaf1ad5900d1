import {StyleSheet, View} from 'react-native';
import {RoundButton} from '@/ui/components/buttons';
import {communityIcon} from '@/ui/components/display/Icon';
import {AppHeader} from '@/ui/components/headers';
import {SearchedList, type SearchedListProps} from '@/ui/components/layout/SearchedList';
import {palette} from '@/ui/theme/palette';
import type {ChatListEntry} from './chatListEntry';

type ChatListProps = Omit<SearchedListProps<ChatListEntry>, 'emptyText' | 'hasCornerButton'> & {
  isOfflineMode: boolean;
  onStartChat: () => void;
};

export const ChatList = ({isOfflineMode, onStartChat, ...list}: ChatListProps) => (
  <View style={styles.screen}>
    <AppHeader title="Messages" withGoBack />
    <SearchedList {...list} emptyText="No messages have been found" hasCornerButton />
    <RoundButton
      icon={communityIcon('plus')}
      onPress={onStartChat}
      disabled={isOfflineMode}
      containerStyle={styles.button}
      accessibilityLabel="New chat"
    />
  </View>
);

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: palette.surface},
  button: {position: 'absolute', right: 16, bottom: 16},
});
