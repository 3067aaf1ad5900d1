import {memo} from 'react';
import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import type {FolderPermission} from '@/core/permissions/permissionCodes';
import type {SessionsFolder} from '../sessionListRecords';
import {SessionFolder} from './SessionFolder';

export type SessionFolderContainerProps = {
  folder: SessionsFolder;
  /** Without it a tap on the folder does nothing. */
  openFolder?: (folder: SessionsFolder) => void;
  onOpenFolderActionSheet: (folder: SessionsFolder) => void;
  /** Each of these rights brings something into the folder's menu. */
  menuPermissions: FolderPermission[];
};

export const SessionFolderContainer = memo((props: SessionFolderContainerProps) => {
  const {userFolderPermissionsLevel} = props.folder;
  const isMenuAvailable = props.menuPermissions.some(permission =>
    userFolderPermissionSelector(userFolderPermissionsLevel, permission),
  );
  return <SessionFolder {...props} isMenuAvailable={isMenuAvailable} />;
});
