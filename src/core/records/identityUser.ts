/**
 * Describes an account with its tenants and turns the server's form of it into the app's, copying
 * field by field, so that a field the mapper doesn't name is dropped.
 */
export type IdentityTenant = {
  tenantId: number;
  tenantName: string;
  tenantSubdomain: string;
};

/** The account at the identity server; one account can belong to several tenants. */
export type IdentityUser = {
  userId: string;
  userName: string;
  email: string;
  emailConfirmed: boolean;
  phoneNumber?: string | null;
  phoneNumberConfirmed: boolean;
  lockoutEnabled: boolean;
  twoFactorEnabled: boolean;
  accessFailedCount: number;
  lockoutEnd?: string | null;
  userTenants: IdentityTenant[];
};

/**
 * Derived from `IdentityUser`, so a field added there is expected from the server too.
 */
export type ServerIdentityUser = Omit<IdentityUser, 'userId'> & {id: string};

/**
 * The tenant list has to be present, but may be empty.
 */
export const identityUserMapper = (user: ServerIdentityUser): IdentityUser => ({
  userId: user.id,
  userName: user.userName,
  email: user.email,
  emailConfirmed: user.emailConfirmed,
  phoneNumber: user.phoneNumber,
  phoneNumberConfirmed: user.phoneNumberConfirmed,
  lockoutEnabled: user.lockoutEnabled,
  twoFactorEnabled: user.twoFactorEnabled,
  accessFailedCount: user.accessFailedCount,
  lockoutEnd: user.lockoutEnd,
  userTenants: user.userTenants.map(({tenantId, tenantName, tenantSubdomain}) => ({
    tenantId,
    tenantName,
    tenantSubdomain,
  })),
});
