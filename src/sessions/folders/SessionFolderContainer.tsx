/*
 * Decides whether a folder row gets a menu button and leaves the drawing to SessionFolder. The
 * decision rests on the user's rights that come with the folder itself.
 */
import {memo} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import {FolderPermission} from '@/core/permissions/permissionCodes';
import type {SessionsFolder} from '../state/sessionListRecords';
import {SessionFolder} from './SessionFolder';

export type SessionFolderContainerProps = {
  folder: SessionsFolder;
  /** Without it a tap on the folder does nothing. */
  openFolder?: (folder: SessionsFolder) => void;
  onOpenFolderActionSheet: (folder: SessionsFolder) => void;
};

/** One of these rights is enough for the folder's menu. */
const menuPermissions = [
  FolderPermission.DeleteAbility,
  FolderPermission.AddUsers,
  FolderPermission.EditUsers,
  FolderPermission.LeaveAbility,
];

/**
 * memo compares props shallowly: a row renders again only if the folder object or a callback is a
 * new one. Changed folders must therefore be new objects, not mutated ones, and callers should
 * keep their callbacks stable.
 */
export const SessionFolderContainer = memo((props: SessionFolderContainerProps) => {
  const {userFolderPermissionsLevel} = props.folder;
  // A user who holds only LeaveAbility still gets the menu; one with none of the four rights does
  // not.
  const isMenuAvailable = menuPermissions.some(permission =>
    userFolderPermissionSelector(userFolderPermissionsLevel, permission),
  );
  return <SessionFolder {...props} isMenuAvailable={isMenuAvailable} />;
});
