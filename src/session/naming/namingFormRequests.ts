import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

/** The questions whose answers name a session. */
export const namingFormRequests = {
  getTenantFormRequest: ({tenantSubdomain}: {tenantSubdomain: string}) => ({
    method: 'get',
    url: apiPath`/api/tenantform/gettenantformbysubdomain/${tenantSubdomain}`,
  }),
  getAdditionalTenantFormRequest: ({formId}: {formId: number | string}) => ({
    method: 'get',
    url: apiPath`/api/tenantform/getadditionaltenantform/${formId}`,
  }),
} satisfies RequestBuilders;
