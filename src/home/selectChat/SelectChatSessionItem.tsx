import {memo} from 'react';
import type {SessionListEntry} from '@/sessions/state/sessionListRecords';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import {BaseListItem} from '@/ui/components/sheets';

type SelectChatSessionItemProps = {
  session: SessionListEntry;
  onPress: (session: SessionListEntry) => void;
};

export const SelectChatSessionItem = memo(({session, onPress}: SelectChatSessionItemProps) => {
  const {description, owner, thumbnailUrl} = session;
  return (
    <BaseListItem bottomDivider onPress={() => onPress(session)}>
      <AvatarWithInitials
        isDecoration
        size={50}
        source={{uri: thumbnailUrl}}
        title={owner.name}
        isDeletedAvatar={owner.isAccountDeleted}
      />
      <BaseListItem.Content>
        <BaseListItem.Title numberOfLines={1}>{description}</BaseListItem.Title>
        <BaseListItem.Subtitle numberOfLines={1}>{owner.name}</BaseListItem.Subtitle>
      </BaseListItem.Content>
    </BaseListItem>
  );
});
