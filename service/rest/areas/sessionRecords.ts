import {folderOf, roleIn} from '../../world/sessionAccess';
import {sessionPermissions} from '../../world/sessionRoles';
import type {Session} from '../../world/types';
import type {TenantCall} from '../calls';
import {notFound, Refusal} from '../refusal';

/** So often the owner may open a session again without asking an administrator. */
export const activationsLimit = 3;

/** A session as the caller's list shows it. */
export const sessionRecord = ({world, account, service}: TenantCall, session: Session) => {
  const owner = world.accounts.find(({id}) => id === session.ownerId);
  const role = roleIn(world, session, account.id) ?? 0;
  return {
    Id: session.id,
    Description: session.name,
    Owner: {Id: session.ownerId, Name: owner?.name, IsAccountDeleted: owner?.isDeleted},
    ThumbnailUrl: session.thumbnailPath ? `${service.address}${session.thumbnailPath}` : null,
    UsersCount: session.participants.filter(({isDeleted}) => !isDeleted).length,
    FolderId: folderOf(world, session, account.id)?.id ?? null,
    Role: role,
    IsActive: session.isActive,
    CreatedOn: session.createdOn,
    ContentStatus: session.contentStatus,
    Permissions: sessionPermissions(role),
    ActivatedNumberTimes: session.activations,
  };
};

/** The session with this id, if the caller takes part in it. */
export const findSession = ({world, tenant, account}: TenantCall, id: unknown) => {
  const session = world.sessions.find(one => one.id === id && one.tenantId === tenant.id);
  if (!session || roleIn(world, session, account.id) === undefined) {
    throw notFound('The session');
  }
  return session;
};

export const findOwnSession = (call: TenantCall, id: unknown) => {
  const session = findSession(call, id);
  if (session.ownerId !== call.account.id) {
    throw new Refusal(403, 'Only the owner of the session can do this.');
  }
  return session;
};

/** Refuses what the caller may not do in this folder. */
export const checkFolder = (
  {world, account}: TenantCall,
  folderId: unknown,
  permission: number,
) => {
  const folder = world.folders.find(({id, isDeleted}) => id === folderId && !isDeleted);
  const member = folder?.members.find(({userId}) => userId === account.id);
  if (!member?.permissions.includes(permission)) {
    throw new Refusal(403, `You may not do this in the folder "${folder?.name ?? ''}".`);
  }
};
