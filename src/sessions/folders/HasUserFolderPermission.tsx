import type {ReactNode} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import type {FolderPermission} from '@/core/permissions/permissionCodes';

type HasUserFolderPermissionProps = {
  /** The user's rights in the folder. */
  userFolderPermissionsLevel?: FolderPermission[];
  permission: FolderPermission;
  children: ReactNode;
};

/** Shows its children only to those who have the right in the folder. */
export const HasUserFolderPermission = ({
  userFolderPermissionsLevel,
  permission,
  children,
}: HasUserFolderPermissionProps) =>
  userFolderPermissionSelector(userFolderPermissionsLevel, permission) ? children : null;
