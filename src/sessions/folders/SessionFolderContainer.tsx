import {memo} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import {FolderPermission} from '@/core/permissions/permissionCodes';
import type {SessionsFolder} from '../sessionListRecords';
import {SessionFolder} from './SessionFolder';

export type SessionFolderContainerProps = {
  folder: SessionsFolder;
  openFolder?: (folder: SessionsFolder) => void;
  onOpenFolderActionSheet: (folder: SessionsFolder) => void;
};

/** Each of them brings at least one entry into the folder's menu. */
const menuPermissions = [FolderPermission.DeleteAbility, FolderPermission.LeaveAbility];

export const SessionFolderContainer = memo((props: SessionFolderContainerProps) => {
  const {userFolderPermissionsLevel} = props.folder;
  const isMenuAvailable = menuPermissions.some(permission =>
    userFolderPermissionSelector(userFolderPermissionsLevel, permission),
  );
  return <SessionFolder {...props} isMenuAvailable={isMenuAvailable} />;
});
