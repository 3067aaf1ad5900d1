/*
 * Shows the menu for one person in a shared folder: an item for each role the person could change
 * to, then the item for removal. It sends nothing itself; a press passes the chosen role to
 * editUserRole or calls onPressRemoveUser, and the caller does the rest.
 */
import {SessionsFolderUserRole} from '@/core/permissions/roles';
import {type CommunityGlyph, communityIcon} from '@/ui/components/display/Icon';
import {ActionSheetModal, ActionSheetModalItem} from '@/ui/components/sheets';
import type {FolderRoleOption, SessionsFolderUser} from './folderRoles';

type EditUserActionSheetProps = {
  user: SessionsFolderUser;
  /**
   * May contain the role the user has now, which is filtered out. With Collaborator and Viewer on
   * offer, a Viewer sees only "Make Collaborator" above "Remove User".
   */
  userRoles: FolderRoleOption[];
  isVisible: boolean;
  close: () => void;
  editUserRole: (role: SessionsFolderUserRole) => void;
  onPressRemoveUser: () => void;
};

/**
 * Partial, because not every role has an icon here: SessionGuest, for one, falls back to
 * 'account-circle'.
 */
const roleIcons: Partial<Record<SessionsFolderUserRole, CommunityGlyph>> = {
  [SessionsFolderUserRole.Collaborator]: 'pencil',
  [SessionsFolderUserRole.Viewer]: 'eye',
};

export const EditUserActionSheet = ({
  user,
  userRoles,
  isVisible,
  close,
  editUserRole,
  onPressRemoveUser,
}: EditUserActionSheetProps) => (
  <ActionSheetModal
    sheetHeaderTitle={user.Name}
    isVisible={isVisible}
    closeActionSheetModal={close}
  >
    {userRoles
      .filter(({value}) => value !== user.Role)
      .map(({name, value}) => (
        <ActionSheetModalItem
          key={value}
          title={`Make ${name}`}
          icon={communityIcon(roleIcons[value] ?? 'account-circle')}
          onPress={() => editUserRole(value)}
        />
      ))}
    <ActionSheetModalItem
      title="Remove User"
      icon={communityIcon('account-remove')}
      onPress={onPressRemoveUser}
    />
  </ActionSheetModal>
);
