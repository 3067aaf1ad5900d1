import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import {BaseListItem} from '@/ui/components/sheets';

type EventPersonProps = {
  name?: string;
  email?: string | null;
  avatarUrl?: string | null;
  isAccountDeleted?: boolean;
  /** On the picture's corner. */
  badge?: ReactNode;
};

export const EventPerson = ({
  name,
  email,
  avatarUrl,
  isAccountDeleted,
  badge,
}: EventPersonProps) => (
  <View style={styles.person}>
    <View>
      <AvatarWithInitials
        title={name}
        source={{uri: avatarUrl}}
        isDeletedAvatar={isAccountDeleted}
        isDecoration
      />
      <View style={styles.badge}>{badge}</View>
    </View>
    <BaseListItem.Content>
      <BaseListItem.Title>{name}</BaseListItem.Title>
      {email && <BaseListItem.Subtitle>{email}</BaseListItem.Subtitle>}
    </BaseListItem.Content>
  </View>
);

const styles = StyleSheet.create({
  person: {flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 6},
  badge: {position: 'absolute', right: -5, bottom: -3},
});
