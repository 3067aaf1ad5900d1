import {roleIn} from '../../../world/sessionAccess';
import {sessionRole} from '../../../world/sessionRoles';
import type {Session} from '../../../world/types';
import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';
import {tellPeopleOf} from '../news';

const permission = {allSessionsAccess: 7, switchContentOwner: 40};

const check = ({membership}: TenantCall, code: number) => {
  if (!membership.permissions.includes(code)) {
    throw new Refusal(403, 'You may not do this in this tenant.');
  }
};

const findAny = ({world, tenant, body}: TenantCall, id: unknown = body.ContentId) => {
  const session = world.sessions.find(one => one.id === id && one.tenantId === tenant.id);
  if (!session) {
    throw notFound('The session');
  }
  return session;
};

const minute = 60_000;

/** Something happened in most sessions within the last three days. */
const lastActivityOf = ({id, createdOn}: Session) => {
  const happened = new Date(Date.now() - (id % 70) * 70 * minute).toISOString();
  return happened > createdOn ? happened : createdOn;
};

const showMoment = (moment: string) => moment.slice(0, 16).replace('T', ' ');

/** One row of the report. What nobody counts here follows from the session's id. */
const rowOf = ({world, tenant}: TenantCall, session: Session) => {
  const {id} = session;
  const owner = world.accounts.find(one => one.id === session.ownerId);
  const pages = world.media.pages.filter(({contentId}) => contentId === id).length;
  const answers = world.forms.answers.filter(({contentId}) => contentId === id);
  const count = (status: number) => answers.filter(one => one.status === status).length;
  const percent = (part: number) =>
    answers.length ? Math.round((part * 100) / answers.length) : 0;
  return {
    ContentId: id,
    // Some came from elsewhere and still belong there.
    TenantId: id % 10 === 9 ? tenant.id + 1 : tenant.id,
    Title: session.name,
    Owner: [owner?.name ?? '', owner ? `(${owner.email})` : ''],
    SessionDetails: session.name.split(', '),
    NameDetails: null,
    GenericId: id % 3 ? `HR-${id}` : '',
    CreatedOn: showMoment(session.createdOn),
    LastActivity: showMoment(lastActivityOf(session)),
    SessionStatus: id % 10,
    ReviewStatus: world.workspace.reviewStatuses.get(id) ?? 0,
    HasReview: world.workspace.reviews.some(({ContentId}) => ContentId === id),
    SentFromTenant: tenant.name,
    ReviewFromTenant: null,
    ReviewToTenant: null,
    Reviewer: null,
    Total: answers.length,
    CompletedPercent: answers.length ? 100 : 0,
    ApprovedPercent: percent(count(1) + count(4) + count(6)),
    RejectedPercent: percent(count(2) + count(5) + count(7)),
    PendingPercent: percent(count(0)),
    Approved: count(1),
    Rejected: count(2),
    ApprovedByReviewer: count(6),
    RejectedByReviewer: count(7),
    ApprovedByAI: count(4),
    RejectedByAI: count(5),
    Pending: count(0),
    NoAction: 0,
    Pages: pages,
    Videos: 0,
    Images: pages,
    Length: '00:00:00',
    DaysActive: session.activations,
  };
};

type Row = ReturnType<typeof rowOf>;

const sortValues: Record<string, (row: Row) => string | number> = {
  LastActivityDate: row => row.LastActivity,
  Description: row => row.Title.toLowerCase(),
  CreatedOn: row => row.CreatedOn,
  UploadDaysCount: row => row.DaysActive,
  CountVideosActive: row => row.Videos,
  CountImagesActive: row => row.Images,
};

/** Every session of the tenant, for those who look after all of them. */
export const tenantSessionCalls: Area = ({tenant}) => {
  tenant.get('/reporting-service/api/reports/contents/tenant', call => {
    check(call, permission.allSessionsAccess);
    const {Filtering, Sorting} = JSON.parse(String(call.query.searchQuery ?? '{}'));
    const {StartDate = '', EndDate = '9'} = Filtering?.CreatedOn ?? {};
    const text = String(Filtering?.GeneralFilter ?? '').toLowerCase();
    const readValue = sortValues[Sorting?.Column] ?? sortValues.LastActivityDate;
    const direction = Sorting?.Order === 'asc' ? 1 : -1;
    const skip = Number(call.query.skip ?? 0);
    return call.world.sessions
      .filter(
        session =>
          session.tenantId === call.tenant.id &&
          !session.isDeleted &&
          lastActivityOf(session) >= StartDate &&
          lastActivityOf(session) <= EndDate,
      )
      .map(session => rowOf(call, session))
      .filter(row => [row.Title, ...row.Owner].some(one => one.toLowerCase().includes(text)))
      .sort((one, other) => (readValue(one) < readValue(other) ? -direction : direction))
      .slice(skip, skip + Number(call.query.take ?? 25))
      .map((row, _index, all) => ({...row, TotalSessionsCount: all.length}));
  });

  tenant.post('/api/contents/switchOwner', call => {
    check(call, permission.switchContentOwner);
    const session = findAny(call);
    const {NewOwnerId: userId} = call.body;
    const newOwner = call.world.accounts.find(({id}) => id === userId);
    if (!newOwner?.memberships.some(({tenantId}) => tenantId === call.tenant.id)) {
      throw new Refusal(400, 'The new owner is no user of this tenant.');
    }
    if (session.ownerId === userId) {
      throw new Refusal(400, `${newOwner.name} owns the session already.`);
    }
    session.participants = [
      ...session.participants
        .filter(one => one.userId !== userId)
        .map(one =>
          one.userId === session.ownerId ? {...one, role: sessionRole.collaborator} : one,
        ),
      {userId, role: sessionRole.owner, isDeleted: false},
    ];
    session.ownerId = userId;
    tellPeopleOf(call, session);
  });

  // Whoever takes part already keeps the role.
  tenant.post('/api/contents/addUser', call => {
    check(call, permission.allSessionsAccess);
    const {userId, contentId, role} = call.body;
    const session = findAny(call, contentId);
    if (roleIn(call.world, session, userId) === undefined) {
      session.participants = [
        ...session.participants.filter(one => one.userId !== userId),
        {userId, role: Number(role), isDeleted: false},
      ];
      tellPeopleOf(call, session);
    }
  });
};
