import type {ServerSessionsFolder, SessionsFolder} from '../state/sessionListRecords';

/** The list of deleted folders names the owner's address in its own way. */
export type ServerDeletedFolder = Omit<ServerSessionsFolder, 'Email'> & {OwnerEmail: string};

/** Without a parent: a deleted folder lies on no level. */
export const deletedFolderMapper = (folder: ServerDeletedFolder): SessionsFolder => ({
  id: folder.Id,
  name: folder.Name,
  userFolderPermissionsLevel: folder.FolderUsersPermissions,
  isFolderShared: folder.IsFolderShared,
  ownerEmail: folder.OwnerEmail,
  userId: folder.UserId,
  isFolder: true,
});
