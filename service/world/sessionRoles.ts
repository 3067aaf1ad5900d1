/**
 * Holds the role and permission codes of sessions and folders, and the tables that lead from a
 * role to what it allows. Sessions and folders number their roles separately, so roleFromFolder
 * has to translate a folder role before sessionPermissions can take it. A folder's owner becomes a
 * mere collaborator in its sessions, and a folder role that isn't in the map counts as viewer.
 */
export const sessionRole = {
  collaborator: 0,
  owner: 1,
  aiUser: 2,
  reviewer: 3,
  viewer: 4,
  labeler: 5,
  approver: 6,
  guest: 7,
};

/** What each role may do in a session. */
const permissionsByRole: Record<number, number[]> = {
  [sessionRole.collaborator]: [
    0, 1, 2, 4, 5, 6, 11, 12, 18, 20, 21, 22, 23, 24, 26, 27, 28, 29, 30,
  ],
  [sessionRole.owner]: Array.from({length: 34}, (_, code) => code),
  [sessionRole.aiUser]: [0, 1, 2, 18, 19, 20, 22, 24, 26],
  [sessionRole.reviewer]: [1, 2, 3, 7, 8, 18, 20, 23, 26, 31],
  [sessionRole.viewer]: [1, 18, 23, 26],
  [sessionRole.labeler]: [18, 19, 20],
  [sessionRole.approver]: [3, 18, 26],
  [sessionRole.guest]: [0, 2, 18, 21, 23, 24, 26],
};

/**
 * An unknown role gets an empty list, so callers needn't check for undefined. The list is the
 * table's own array: changing it would change the role for everybody.
 */
export const sessionPermissions = (role: number) => permissionsByRole[role] ?? [];

/**
 * Only 0 and 1 mean the same as in sessionRole. A folder's viewer is 2, which a session would read
 * as aiUser.
 */
export const folderRole = {collaborator: 0, owner: 1, viewer: 2, guest: 3};

export const folderPermission = {
  createSessions: 1,
  addUsers: 2,
  editUsers: 3,
  moveContent: 4,
  leaveAbility: 5,
  deleteAbility: 6,
};

/**
 * The owner may delete the folder but not leave it; the other three roles may leave it but not
 * delete it.
 */
const folderPermissionsByRole: Record<number, number[]> = {
  [folderRole.collaborator]: [1, 4, 5],
  [folderRole.owner]: [1, 2, 3, 4, 6],
  [folderRole.viewer]: [5],
  [folderRole.guest]: [5],
};

export const folderPermissions = (role: number) => folderPermissionsByRole[role] ?? [];

/** Whoever shares a folder takes part in its sessions. */
export const roleFromFolder = (role: number) =>
  ({
    [folderRole.collaborator]: sessionRole.collaborator,
    [folderRole.owner]: sessionRole.collaborator,
    [folderRole.guest]: sessionRole.guest,
  })[role] ?? sessionRole.viewer;
