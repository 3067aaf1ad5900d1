import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

type OneTenant = {tenantSubdomain: string};

export const tenantRequestBuilders = {
  getTenantSettingsRequest: ({tenantSubdomain}: OneTenant) => ({
    method: 'get',
    url: apiPath`/tenant-service/api/config/${tenantSubdomain}`,
  }),
  getTenantStorageListRequest: () => ({method: 'get', url: '/tenant-service/api/tenantStorages'}),

  // The questions whose answers name a new session
  getTenantFormRequest: ({tenantSubdomain}: OneTenant) => ({
    method: 'get',
    url: apiPath`/api/tenantform/gettenantformbysubdomain/${tenantSubdomain}`,
  }),
  getAdditionalTenantFormRequest: ({formId}: {formId: number | string}) => ({
    method: 'get',
    url: apiPath`/api/tenantform/getadditionaltenantform/${formId}`,
  }),
} satisfies RequestBuilders;
