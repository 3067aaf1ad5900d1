import type {Account, Tenant} from '../../world/types';
import type {Area} from '../calls';
import {NamedRefusal} from '../refusal';

/** The account as its tenant knows it. */
const currentUserRecord = (account: Account, tenant: Tenant, address: string) => ({
  Id: account.id,
  IdentityGuid: account.guid,
  Name: account.name,
  FirstName: account.firstName,
  LastName: account.lastName,
  Email: account.email,
  PhoneNumber: account.phoneNumber,
  AvatarUrl: account.avatarPath ? `${address}${account.avatarPath}` : '',
  TenantId: tenant.id,
  TenantRole: account.memberships.find(({tenantId}) => tenantId === tenant.id)?.role,
  Signature: account.signature,
  ...account.profile,
});

export const accountCalls: Area = ({open, account, tenant}) => {
  open.get('/api/account/pingApi', () => 'pong');

  account.get('/identity-service/api/account/me', ({account, world}) => ({
    id: account.guid,
    userName: account.userName,
    email: account.email,
    emailConfirmed: true,
    phoneNumber: account.phoneNumber,
    phoneNumberConfirmed: Boolean(account.phoneNumber),
    lockoutEnabled: false,
    twoFactorEnabled: account.isTwoFactorEnabled,
    accessFailedCount: 0,
    lockoutEnd: null,
    userTenants: account.memberships.flatMap(({tenantId}) =>
      world.tenants
        .filter(({id}) => id === tenantId)
        .map(({id, name, subdomain}) => ({
          tenantId: id,
          tenantName: name,
          tenantSubdomain: subdomain,
        })),
    ),
  }));

  tenant.get('/api/account/me', ({account, tenant, service}) =>
    currentUserRecord(account, tenant, service.address),
  );

  tenant.get('/api/permissions/tenant', ({membership}) => ({Permissions: membership.permissions}));

  account.post('/api/account/tryActivate', ({account, world, subdomain}) => {
    const tenant = world.tenants.find(one => one.subdomain === subdomain);
    const membership = account.memberships.find(({tenantId}) => tenantId === tenant?.id);
    if (!membership || membership.state === 'disabled') {
      throw new NamedRefusal(403, 'ProfileDisabled');
    }
    membership.state = 'active';
  });
};
