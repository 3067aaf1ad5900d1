import type {Area, TenantCall} from '../../calls';
import {notFound, Refusal} from '../../refusal';

const ownColor = '#0089CF';

export const userRecord = ({world, service}: TenantCall, id: number) => {
  const account = world.accounts.find(one => one.id === id);
  return {
    Id: id,
    Name: account?.name,
    UserName: account?.userName,
    FirstName: account?.firstName,
    LastName: account?.lastName,
    Email: account?.email,
    AvatarUrl: account?.avatarPath ? `${service.address}${account.avatarPath}` : null,
    IsAccountDeleted: account?.isDeleted,
  };
};

/** Everybody who can have a calendar here. */
export const findColleague = ({world, tenant}: TenantCall, id: unknown) => {
  const account = world.accounts.find(one => one.id === id && !one.isDeleted);
  if (!account?.memberships.some(({tenantId}) => tenantId === tenant.id)) {
    throw notFound('The user');
  }
  return account;
};

/** The user's own calendar, and those that the user follows. */
export const calendarsOf = ({world, tenant, account}: TenantCall) => {
  const {followed} = world.calendars;
  const calendars = followed.filter(
    ({tenantId, userId}) => tenantId === tenant.id && userId === account.id,
  );
  if (!calendars.some(({ownerId}) => ownerId === account.id)) {
    const own = {
      tenantId: tenant.id,
      userId: account.id,
      ownerId: account.id,
      isShown: true,
      color: ownColor,
    };
    followed.push(own);
    calendars.unshift(own);
  }
  return calendars;
};

export const findCalendar = (call: TenantCall, ownerId: number) => {
  const calendar = calendarsOf(call).find(one => one.ownerId === ownerId);
  if (!calendar) {
    throw new Refusal(403, "You don't follow this calendar.");
  }
  return calendar;
};

const mode = {hide: 0, show: 1, showOnly: 2};

export const calendarListCalls: Area = ({tenant}) => {
  tenant.get('/api/calendars/list', call =>
    calendarsOf(call).map(({ownerId, isShown, color}) => ({
      Enabled: isShown,
      Color: color,
      CalendarOwnerId: ownerId,
      CalendarOwner: userRecord(call, ownerId),
    })),
  );

  tenant.post('/api/calendars/:userId/subscribe', call => {
    const {id: ownerId} = findColleague(call, call.id('userId'));
    if (calendarsOf(call).some(one => one.ownerId === ownerId)) {
      throw new Refusal(409, 'You follow this calendar already.');
    }
    call.world.calendars.followed.push({
      tenantId: call.tenant.id,
      userId: call.account.id,
      ownerId,
      isShown: false,
      color: null,
    });
  });

  tenant.delete('/api/calendars/:userId/unsubscribe', call => {
    const calendar = findCalendar(call, call.id('userId'));
    if (calendar.ownerId === call.account.id) {
      throw new Refusal(400, "You can't drop your own calendar.");
    }
    const {followed} = call.world.calendars;
    followed.splice(followed.indexOf(calendar), 1);
  });

  tenant.put('/api/calendars/:userId/display', call => {
    const calendar = findCalendar(call, call.id('userId'));
    if (!Object.values(mode).includes(call.body.mode)) {
      throw new Refusal(400, 'There is no such way to show a calendar.');
    }
    if (call.body.mode === mode.showOnly) {
      for (const other of calendarsOf(call)) {
        other.isShown = false;
      }
    }
    calendar.isShown = call.body.mode !== mode.hide;
  });
};
