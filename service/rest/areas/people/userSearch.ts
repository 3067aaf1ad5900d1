/*
 * Finds users in two ways: across the tenant, by name, mail address, phone number and role, or
 * among the people of the caller's own sessions. Both searches leave out deleted accounts and
 * answer with `userRecord`.
 */
import type {Service} from '../../../service';
import {peopleOf, roleIn} from '../../../world/sessionAccess';
import type {Account, TenantRole} from '../../../world/types';
import type {Area} from '../../calls';
import {listedSessions} from '../sessions';

/** The codes by which a search asks for the tenant's roles. */
const roleCodes: Partial<Record<TenantRole, number>> = {
  SessionAdmin: 2,
  TenantAdmin: 4,
  TenantBillingAdmin: 5,
  User: 6,
  Guest: 8,
  AIAdmin: 9,
  LabelingAdmin: 10,
};

const userRecord = ({address}: Service, account: Account, isFindByPhone = false) => ({
  Id: account.id,
  Name: account.name,
  UserName: account.userName,
  AvatarUrl: account.avatarPath ? `${address}${account.avatarPath}` : null,
  Email: account.email,
  PhoneNumber: account.phoneNumber,
  IsFindByPhone: isFindByPhone,
});

export const userSearchCalls: Area = ({tenant}) => {
  // With a session named, those who take part in it already are left out.
  tenant.get('/api/users', ({world, tenant, query, service}) => {
    // An empty search is part of every text, so it matches everybody.
    const search = String(query.search ?? '').toLowerCase();
    // One role "2" becomes [2], a list of "2" and "4" becomes [2, 4], and nothing becomes an empty
    // list, which lets every role pass.
    const roles = [query.roles ?? []].flat().map(Number);
    // Without a `contentId` this compares with NaN, which equals no id, so nobody is left out.
    const session = world.sessions.find(({id}) => id === Number(query.contentId));
    return world.accounts.flatMap(account => {
      const membership = account.memberships.find(({tenantId}) => tenantId === tenant.id);
      const isInSession = session && roleIn(world, session, account.id) !== undefined;
      const isRoleWanted =
        !roles.length || roles.includes(roleCodes[membership?.role ?? 'User'] ?? 0);
      const isNamed = [account.name, account.email].some(text =>
        text.toLowerCase().includes(search),
      );
      // A phone number must match in full, and the flag is set only if name and mail address
      // didn't match.
      const isFindByPhone = !isNamed && account.phoneNumber === search;
      // An empty array adds nothing in `flatMap`, so this filters and converts in one step.
      return membership &&
        !account.isDeleted &&
        !isInSession &&
        isRoleWanted &&
        (isNamed || isFindByPhone)
        ? userRecord(service, account, isFindByPhone)
        : [];
    });
  });

  // Those who share sessions with the caller.
  tenant.get('/api/users/bycommoncontents', call => {
    const {world, account, query, service} = call;
    const search = String(query.search ?? '').toLowerCase();
    const skip = Number(query.skip ?? 0);
    // A set, as the same person may share several sessions with the caller.
    const ids = new Set(listedSessions(call).flatMap(session => peopleOf(world, session)));
    return world.accounts
      .filter(
        ({id, name, email, isDeleted}) =>
          ids.has(id) &&
          id !== account.id &&
          !isDeleted &&
          [name, email].some(text => text.toLowerCase().includes(search)),
      )
      .slice(skip, skip + Number(query.take ?? 20))
      .map(found => userRecord(service, found));
  });
};
