import {SessionsFolderUserRole, SessionUserRole} from '@/core/permissions/roles';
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

/** The two scales number their roles differently. */
export const convertSessionUserRoleToFolderUserRole = (
  role: SessionUserRole,
): SessionsFolderUserRole => {
  switch (role) {
    case SessionUserRole.Collaborator:
      return SessionsFolderUserRole.Collaborator;
    case SessionUserRole.Owner:
      return SessionsFolderUserRole.Owner;
    case SessionUserRole.SessionGuest:
      return SessionsFolderUserRole.SessionGuest;
    default:
      return SessionsFolderUserRole.Viewer;
  }
};
