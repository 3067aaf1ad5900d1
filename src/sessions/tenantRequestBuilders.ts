import type {RequestBuilders} from '@/core/api/apiTypes';

export const tenantRequestBuilders = {
  getTenantSettingsRequest: ({tenantSubdomain}: {tenantSubdomain: string}) => ({
    method: 'get',
    url: `/tenant-service/api/config/${encodeURIComponent(tenantSubdomain)}`,
  }),
  getTenantStorageListRequest: () => ({method: 'get', url: '/tenant-service/api/tenantStorages'}),
} satisfies RequestBuilders;
