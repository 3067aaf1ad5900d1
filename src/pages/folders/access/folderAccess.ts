import type {ContentUser} from '@/core/records/contentUser';

/** Who may open a folder, as its owner chooses it. */
export enum AccessType {
  Public = 0,
  OnlyOwner = 1,
  MultimpleUsers = 2,
}

/** What a user may do with one folder of pages. */
export enum PageFolderPermission {
  OpenFolder = 1,
}

export type PermissionEntry = {UserId: number; Permissions?: number[]};

export type PageFolderUser = {
  id: number;
  name: string;
  email?: string;
  avatarUrl?: string | null;
  isAccountDeleted?: boolean;
  permissions: number[];
};

/** What the service says of a folder. */
export type FolderAccess = {
  accessType: AccessType;
  /** Everybody who can be chosen. */
  users: PageFolderUser[];
  userIdsWithAccess: number[];
};

/** The people of the session that the owner can choose from. */
export const pageFolderUsersMapper = (
  entries: PermissionEntry[],
  users: ContentUser[],
  currentUserId?: number,
): PageFolderUser[] =>
  users
    .filter(({Id, IsDeleted}) => Id !== currentUserId && !IsDeleted)
    .map(user => ({
      id: user.Id,
      name: user.Name,
      email: user.Email,
      avatarUrl: user.AvatarUrl,
      isAccountDeleted: user.IsAccountDeleted,
      permissions: entries.find(({UserId}) => UserId === user.Id)?.Permissions ?? [],
    }));

export const pickAssetType = (isPrivate: boolean, usersWithAccess: number) => {
  if (!isPrivate) {
    return AccessType.Public;
  }
  return usersWithAccess > 0 ? AccessType.MultimpleUsers : AccessType.OnlyOwner;
};

export const readFolderAccess = (
  entries: PermissionEntry[],
  users: ContentUser[],
  currentUserId: number | undefined,
  isPrivate: boolean,
): FolderAccess => {
  const userIdsWithAccess = entries
    .filter(
      ({UserId, Permissions = []}) =>
        UserId !== currentUserId && Permissions.includes(PageFolderPermission.OpenFolder),
    )
    .map(({UserId}) => UserId);
  return {
    accessType: pickAssetType(isPrivate, userIdsWithAccess.length),
    users: pageFolderUsersMapper(entries, users, currentUserId),
    userIdsWithAccess,
  };
};

export type AccessChoice = {accessType: AccessType; userIds: ReadonlySet<number>};

export const isAccessChanged = (loaded: FolderAccess, {accessType, userIds}: AccessChoice) =>
  accessType !== loaded.accessType ||
  (accessType === AccessType.MultimpleUsers &&
    (userIds.size !== loaded.userIdsWithAccess.length ||
      !loaded.userIdsWithAccess.every(id => userIds.has(id))));

/** What each user may do from now on. Rights other than opening stay as they are. */
export const getNewPermissions = (
  {users}: FolderAccess,
  {accessType, userIds}: AccessChoice,
): {userId: number; permissions: number[]}[] =>
  users.map(({id, permissions}) => {
    const others = permissions.filter(code => code !== PageFolderPermission.OpenFolder);
    const mayOpen = accessType === AccessType.MultimpleUsers && userIds.has(id);
    return {
      userId: id,
      permissions: mayOpen ? [...others, PageFolderPermission.OpenFolder] : others,
    };
  });
