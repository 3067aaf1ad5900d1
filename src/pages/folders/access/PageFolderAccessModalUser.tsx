/*
 * Draws one person of the access dialog as a row that is a checkbox as a whole: a press on it
 * hands the user's id to the parent, which owns the selection.
 */
import {memo} from 'react';
import AvatarWithInitials from '@/ui/components/display/AvatarWithInitials';
import {BaseListItem} from '@/ui/components/sheets/BaseListItem';
import type {PageFolderUser} from './folderAccess';

type PageFolderAccessModalUserProps = {
  user: PageFolderUser;
  isSelected: boolean;
  toggleSelectedUser: (userId: number) => void;
};

/**
 * memo compares the props by identity, so a row is drawn again when its user object, its tick or
 * the callback is a new one.
 */
export const PageFolderAccessModalUser = memo(
  ({user, isSelected, toggleSelectedUser}: PageFolderAccessModalUserProps) => (
    <BaseListItem
      bottomDivider
      role="checkbox"
      aria-checked={isSelected}
      accessibilityLabel={user.name}
      onPress={() => toggleSelectedUser(user.id)}
    >
      <AvatarWithInitials
        title={user.name}
        source={{uri: user.avatarUrl}}
        isDeletedAvatar={user.isAccountDeleted}
        size={45}
      />
      <BaseListItem.Content>
        <BaseListItem.Title numberOfLines={1}>{user.name}</BaseListItem.Title>
        <BaseListItem.Subtitle numberOfLines={1}>{user.email}</BaseListItem.Subtitle>
      </BaseListItem.Content>
      <BaseListItem.CheckBox checked={isSelected} />
    </BaseListItem>
  ),
);
