import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';
import {namingFormRequests} from '@/session/naming/namingFormRequests';

type OneTenant = {tenantSubdomain: string};

export const tenantRequestBuilders = {
  getTenantSettingsRequest: ({tenantSubdomain}: OneTenant) => ({
    method: 'get',
    url: apiPath`/tenant-service/api/config/${tenantSubdomain}`,
  }),
  getTenantStorageListRequest: () => ({method: 'get', url: '/tenant-service/api/tenantStorages'}),
  ...namingFormRequests,
} satisfies RequestBuilders;
