import {folderOf, roleIn} from '../../world/sessionAccess';
import {folderPermission, sessionPermissions, sessionRole} from '../../world/sessionRoles';
import type {Area, TenantCall} from '../calls';
import {Refusal} from '../refusal';
import {tellPeopleOf} from './news';
import {activationsLimit, checkFolder, findSession, sessionRecord} from './sessionRecords';

const mayCreateSessions = 1;

/** The sessions that the caller finds in the list, in whatever folder. */
export const listedSessions = ({world, tenant, account}: TenantCall) =>
  world.sessions.filter(
    session =>
      session.tenantId === tenant.id &&
      !session.isDeleted &&
      roleIn(world, session, account.id) !== undefined &&
      !folderOf(world, session, account.id)?.isDeleted,
  );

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
  return sorted
    .slice(start, start + size)
    .map(session => ({...sessionRecord(call, session), TotalCount: sorted.length}));
};

const countCreated = ({world, account, tenant}: TenantCall) =>
  world.sessions.filter(({ownerId, tenantId}) => ownerId === account.id && tenantId === tenant.id)
    .length;

/** Over the limit a new session waits for an administrator. */
const isOverLimit = (call: TenantCall) => {
  const {creationLimit, settings} = call.tenant;
  return (
    Boolean(settings.isBillingEnabled) &&
    creationLimit !== null &&
    countCreated(call) > creationLimit
  );
};

export const sessionCalls: Area = ({tenant}) => {
  tenant.get('/api/contents/geosearch', call =>
    listedSessions(call).map(session => sessionRecord(call, session)),
  );

  tenant.get('/api/contents', searchSessions);

  tenant.get('/api/config/sessionApprovalSettings', call => ({
    SingleSessionActivationsLimit: activationsLimit,
    UserSessionCreationLimitUnlimited: call.tenant.creationLimit === null,
    UserSessionCreationLimit: call.tenant.creationLimit ?? 0,
    UserSessionCreatedNumberTimes: countCreated(call),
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
    const isWaiting = isOverLimit(call);
    const session = {
      id,
      tenantId: tenant.id,
      name: body.Description || parts.map(({Answer}) => Answer).join(' ') || `Session ${id}`,
      ownerId: account.id,
      createdOn,
      thumbnailPath: null,
      isActive: !isWaiting,
      contentStatus: isWaiting ? 1 : 0,
      activations: isWaiting ? 0 : 1,
      participants: [{userId: account.id, role: sessionRole.owner, isDeleted: false}],
      folderIds: body.FolderId ? [body.FolderId] : [],
      isDeleted: false,
    };
    world.sessions.push(session);
    tellPeopleOf(call, session);
    return {ContentId: id};
  });
};
