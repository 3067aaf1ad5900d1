import {userFolderPermissionSelector} from '@/core/permissions/permissionChecks';
import {FolderPermission} from '@/core/permissions/permissionCodes';
import type {UseFoldersProps} from '@/folders';
import type {SessionsFolder} from '../state/sessionListRecords';

/** Where the list stands: a folder, or the main folder above all. */
export type CurrentFolder = UseFoldersProps<SessionsFolder>['currentFolder'];

export const mayMoveFrom = (folder: CurrentFolder): boolean =>
  folder.id === null ||
  userFolderPermissionSelector(folder.userFolderPermissionsLevel, FolderPermission.MoveContent);
