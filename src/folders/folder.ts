import type {FolderPermission} from '@/core/permissions/permissionCodes';

/** What the folder screens read of a record, whatever else it holds. */
export type Folder = {
  id: number;
  /** Null at the top. A folder that names no parent at all lies on no level. */
  parentId?: number | null;
  name: string;
  isFolder: true;
  isFolderShared?: boolean;
  userId?: number;
  /** The signed-in user's rights. Folders of media carry none. */
  userFolderPermissionsLevel?: FolderPermission[];
};

/** Stands for the top level, which is no folder of the list. */
export const mainFolder = {
  id: null,
  name: 'Main folder',
  isMainFolder: true,
  isFolder: true,
} as const;
export type MainFolder = typeof mainFolder;
