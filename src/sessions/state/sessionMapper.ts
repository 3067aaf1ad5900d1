import {
  ContentStatus,
  type ServerSession,
  type SessionListEntry,
  SessionStatus,
} from './sessionListRecords';

/** Whose list it is, and the tenant's rules for opening a session again. */
type ListOwner = [
  currentUserId?: number,
  isBillingEnabled?: boolean,
  singleSessionActivationsLimit?: number | null,
];

const getStatus = (
  session: ServerSession,
  ...[currentUserId, isBillingEnabled, limit]: ListOwner
): SessionStatus => {
  if (session.IsActive) {
    return SessionStatus.APPROVE;
  }
  if (session.Owner.Id !== currentUserId) {
    return SessionStatus.GUEST_EXPIRED;
  }
  if (session.ContentStatus === ContentStatus.Pending) {
    return SessionStatus.PENDING;
  }
  if (session.ContentStatus !== ContentStatus.Created) {
    return SessionStatus.NOT_ACTIVE;
  }
  if (!isBillingEnabled || !limit) {
    return SessionStatus.EXPIRED_FREE;
  }
  if (session.ActivatedNumberTimes >= limit) {
    return SessionStatus.EXPIRED_REQUIRED_ADMIN;
  }
  return session.ActivatedNumberTimes > 0 ? SessionStatus.EXPIRED_FREE : SessionStatus.NOT_ACTIVE;
};

/** Without the user's id every locked session counts as somebody else's. */
export const sessionMapper = (session: ServerSession, ...owner: ListOwner): SessionListEntry => ({
  id: session.Id,
  description: session.Description ?? '',
  owner: {
    id: session.Owner.Id,
    name: session.Owner.Name,
    isAccountDeleted: session.Owner.IsAccountDeleted,
  },
  thumbnailUrl: session.ThumbnailUrl,
  usersCount: session.UsersCount,
  folderId: session.FolderId ?? null,
  role: session.Role,
  isActive: session.IsActive,
  createdOn: session.CreatedOn,
  contentStatus: session.ContentStatus,
  permissions: session.Permissions ?? [],
  status: getStatus(session, ...owner),
});

export const sessionListMapper = (
  sessions: ServerSession[],
  ...owner: ListOwner
): SessionListEntry[] => sessions.map(session => sessionMapper(session, ...owner));
