import {folderOf, peopleOf, roleIn} from '../../world/sessionAccess';
import {folderPermission, sessionPermissions, sessionRole} from '../../world/sessionRoles';
import type {Area, TenantCall} from '../calls';
import {Refusal} from '../refusal';
import {findOwnSession, findSession, sessionRecord} from './sessionRecords';

/** So often the owner may open a session again without asking an administrator. */
const activationsLimit = 3;
const mayAlertHost = 23;
const mayCreateSessions = 1;

/** The sessions that the caller finds in the list, in whatever folder. */
const listedSessions = ({world, tenant, account}: TenantCall) =>
  world.sessions.filter(
    session =>
      session.tenantId === tenant.id &&
      !session.isDeleted &&
      roleIn(world, session, account.id) !== undefined &&
      !folderOf(world, session, account.id)?.isDeleted,
  );

const checkFolder = ({world, account}: TenantCall, folderId: unknown, permission: number) => {
  const folder = world.folders.find(({id, isDeleted}) => id === folderId && !isDeleted);
  const member = folder?.members.find(({userId}) => userId === account.id);
  if (!member?.permissions.includes(permission)) {
    throw new Refusal(403, `You may not do this in the folder "${folder?.name ?? ''}".`);
  }
};

/** A page of the list: what is asked for travels as JSON inside the query. */
const searchSessions = (call: TenantCall) => {
  const {world, tenant, account, query} = call;
  const {Sorting, Filtering} = JSON.parse(String(query.searchQuery ?? '{}'));
  const text = String(Filtering?.GeneralFilter ?? '').toLowerCase();
  const participants: number[] = Filtering?.ParticipantIds ?? [];
  const candidates =
    query.isDeleted === 'true'
      ? world.sessions.filter(
          session =>
            session.isDeleted &&
            session.tenantId === tenant.id &&
            roleIn(world, session, account.id) !== undefined,
        )
      : listedSessions(call);
  const found = candidates
    .filter(
      ({name, ownerId, participants: people}) =>
        name.toLowerCase().includes(text) &&
        (!Filtering?.OwnerId || Filtering.OwnerId === ownerId) &&
        participants.every(id => people.some(({userId}) => userId === id)),
    )
    .sort((one, other) => other.createdOn.localeCompare(one.createdOn));
  const sorted = Sorting?.Order === 'asc' ? found.reverse() : found;
  const size = Number(query.pageSize ?? 10);
  const start = (Number(query.pageNumber ?? 1) - 1) * size;
  return sorted.slice(start, start + size);
};

export const sessionCalls: Area = ({tenant}) => {
  tenant.get('/api/contents/geosearch', call =>
    listedSessions(call).map(session => sessionRecord(call, session)),
  );

  tenant.get('/api/contents', call =>
    searchSessions(call).map(session => sessionRecord(call, session)),
  );

  tenant.get('/api/config/sessionApprovalSettings', ({world, account, tenant}) => ({
    SingleSessionActivationsLimit: activationsLimit,
    UserSessionCreationLimitUnlimited: true,
    UserSessionCreationLimit: 0,
    UserSessionCreatedNumberTimes: world.sessions.filter(
      ({ownerId, tenantId}) => ownerId === account.id && tenantId === tenant.id,
    ).length,
  }));

  tenant.get('/api/permissions/session/:id', call => {
    const role = roleIn(call.world, findSession(call, call.id('id')), call.account.id) ?? 0;
    return {Permissions: sessionPermissions(role)};
  });

  tenant.post('/api/contents/createcontent', call => {
    const {world, account, tenant, membership, body} = call;
    if (!membership.permissions.includes(mayCreateSessions)) {
      throw new Refusal(403, 'You may not create sessions.');
    }
    if (body.FolderId) {
      checkFolder(call, body.FolderId, folderPermission.createSessions);
    }
    const createdOn = new Date().toISOString();
    const parts = (body.ContentNameParts ?? []) as {Answer: string}[];
    const id = world.nextId();
    world.sessions.push({
      id,
      tenantId: tenant.id,
      name: body.Description || parts.map(({Answer}) => Answer).join(' ') || `Session ${id}`,
      ownerId: account.id,
      createdOn,
      thumbnailPath: null,
      isActive: true,
      contentStatus: 0,
      activations: 1,
      participants: [{userId: account.id, role: sessionRole.owner, isDeleted: false}],
      folderIds: body.FolderId ? [body.FolderId] : [],
      isDeleted: false,
    });
    return {ContentId: id};
  });

  tenant.post('/api/contents/activate', call => {
    const session = findOwnSession(call, call.body.ContentId);
    const isBilled = Boolean(call.tenant.settings.isBillingEnabled);
    if (isBilled && session.activations >= activationsLimit) {
      session.contentStatus = 1;
    } else {
      Object.assign(session, {isActive: true, contentStatus: 0});
      session.activations += 1;
    }
  });

  tenant.delete('/api/contents/:id', call => {
    const {service, world, tenant} = call;
    const session = findOwnSession(call, call.id('id'));
    const userIds = peopleOf(world, session);
    session.isDeleted = true;
    service.hub.send('onNotifyContentDeleted', [{contentID: session.id}], {
      userIds,
      tenantId: tenant.id,
    });
  });

  tenant.post('/api/contents/:id/leave', call => {
    const {service, world, account, tenant} = call;
    const session = findSession(call, call.id('id'));
    if (session.ownerId === account.id) {
      throw new Refusal(400, 'The owner of a session can only delete it.');
    }
    const role = roleIn(world, session, account.id) ?? 0;
    session.participants = [
      ...session.participants.filter(({userId}) => userId !== account.id),
      {userId: account.id, role, isDeleted: true},
    ];
    service.hub.send('onUserLeaveContent', [account.id], {contentId: session.id});
    // The user's other browsers drop it from their lists.
    service.hub.send('onRemoveUserFromContent', [session.id, account.id], {
      userIds: [account.id],
      tenantId: tenant.id,
    });
  });

  tenant.post('/api/contentfolder/switchContentFolder', call => {
    const {contentId, fromFolderId, toFolderId} = call.body;
    const session = findSession(call, contentId);
    const folderIds = [fromFolderId, toFolderId].filter(Boolean);
    for (const folderId of folderIds) {
      checkFolder(call, folderId, folderPermission.moveContent);
    }
    session.folderIds = session.folderIds.filter(id => !folderIds.includes(id));
    if (toFolderId) {
      session.folderIds.push(toFolderId);
    }
  });

  tenant.get('/api/contents/alertowner', call => {
    const {world, account, query} = call;
    const session = findSession(call, Number(query.contentId));
    const role = roleIn(world, session, account.id) ?? 0;
    if (!sessionPermissions(role).includes(mayAlertHost)) {
      throw new Refusal(403, 'You may not alert the host of this session.');
    }
    const owner = world.accounts.find(({id}) => id === session.ownerId);
    if (owner?.isDeleted) {
      throw new Refusal(400, "The host can't be alerted.", `${owner.name} has left.`);
    }
  });

  tenant.post('/api/contents/restorecontent/:id', call => {
    findOwnSession(call, call.id('id')).isDeleted = false;
  });

  tenant.post('/api/contents/deletepermanently/:id', call => {
    const session = findOwnSession(call, call.id('id'));
    if (!session.isDeleted) {
      throw new Refusal(400, 'Only a deleted session can be deleted for good.');
    }
    call.world.sessions.splice(call.world.sessions.indexOf(session), 1);
  });
};
