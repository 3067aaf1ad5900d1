import type {IdentityTenant} from '@/core/records/identityUser';

/** Finds the text anywhere in the name or the subdomain, in any letter case. */
export const findTenants = (tenants: IdentityTenant[], searchText: string) => {
  const text = searchText.trim().toLowerCase();
  return tenants.filter(({tenantName, tenantSubdomain}) =>
    [tenantName, tenantSubdomain].some(value => value.toLowerCase().includes(text)),
  );
};
