import {roleIn} from '../../../world/sessionAccess';
import type {TenantRole} from '../../../world/types';
import type {Area} from '../../calls';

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

export const userSearchCalls: Area = ({tenant}) => {
  // With a session named, those who take part in it already are left out.
  tenant.get('/api/users', ({world, tenant, query, service}) => {
    const search = String(query.search ?? '').toLowerCase();
    const roles = [query.roles ?? []].flat().map(Number);
    const session = world.sessions.find(({id}) => id === Number(query.contentId));
    return world.accounts.flatMap(account => {
      const membership = account.memberships.find(({tenantId}) => tenantId === tenant.id);
      const isInSession = session && roleIn(world, session, account.id) !== undefined;
      const isRoleWanted =
        !roles.length || roles.includes(roleCodes[membership?.role ?? 'User'] ?? 0);
      const isNamed = [account.name, account.email].some(text =>
        text.toLowerCase().includes(search),
      );
      const isFindByPhone = !isNamed && account.phoneNumber === search;
      return membership &&
        !account.isDeleted &&
        !isInSession &&
        isRoleWanted &&
        (isNamed || isFindByPhone)
        ? {
            Id: account.id,
            Name: account.name,
            UserName: account.userName,
            AvatarUrl: account.avatarPath ? `${service.address}${account.avatarPath}` : null,
            Email: account.email,
            PhoneNumber: account.phoneNumber,
            IsFindByPhone: isFindByPhone,
          }
        : [];
    });
  });
};
