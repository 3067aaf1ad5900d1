import type {FolderPermission} from '@/core/permissions/permissionCodes';
import type {SessionUserRole} from '@/core/permissions/roles';

/** What a tap on a session does. */
export enum SessionStatus {
  /** Active: it opens. */
  APPROVE = 'approve',
  /** Own session; an administrator has been asked to open it again. */
  PENDING = 'pending',
  NOT_ACTIVE = 'not_active',
  /** Locked, and only its owner can change that. */
  GUEST_EXPIRED = 'guest_expired',
  EXPIRED_REQUIRED_ADMIN = 'expired_required_admin',
  EXPIRED_FREE = 'expired_free',
}

/** How far the request to open a session again has come. */
export enum ContentStatus {
  Created = 0,
  Pending = 1,
  Rejected = 2,
}

export type ServerSession = {
  Id: number;
  Description: string;
  Owner: {Id: number; Name: string; IsAccountDeleted: boolean};
  ThumbnailUrl: string;
  UsersCount: number;
  FolderId?: number | null;
  Role: SessionUserRole;
  IsActive: boolean;
  CreatedOn: string;
  ContentStatus: ContentStatus;
  Permissions: number[];
  ActivatedNumberTimes: number;
};

export type SessionListEntry = {
  id: number;
  /** The name that the user gave the session. */
  description: string;
  owner: {id: number; name: string; isAccountDeleted: boolean};
  thumbnailUrl: string;
  usersCount: number;
  /** Null in the main list, outside every folder. */
  folderId: number | null;
  /** The signed-in user's. */
  role: SessionUserRole;
  isActive: boolean;
  /** The service's own text: sessions are sorted by it. */
  createdOn: string;
  contentStatus: ContentStatus;
  /** The signed-in user's, as codes of `SessionPermission`. */
  permissions: number[];
  status: SessionStatus;
};

export type ServerSessionsFolder = {
  Id: number;
  Name: string;
  /** The owner. */
  UserId: number;
  Email: string;
  FolderUsersPermissions: FolderPermission[];
  IsFolderShared: boolean;
};

export type SessionsFolder = {
  id: number;
  name: string;
  isFolder: true;
  /** Folders lie side by side below the main list. Deleted ones carry no parent at all. */
  parentId?: null;
  userId: number;
  ownerEmail: string;
  userFolderPermissionsLevel?: FolderPermission[];
  isFolderShared: boolean;
};
