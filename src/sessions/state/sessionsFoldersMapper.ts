import type {ServerSessionsFolder, SessionsFolder} from './sessionListRecords';

export const sessionsFoldersMapper = (folders: ServerSessionsFolder[]): SessionsFolder[] =>
  folders.map(folder => ({
    id: folder.Id,
    name: folder.Name,
    isFolder: true,
    parentId: null,
    userId: folder.UserId,
    ownerEmail: folder.Email,
    userFolderPermissionsLevel: folder.FolderUsersPermissions,
    isFolderShared: folder.IsFolderShared,
  }));
