import type {Area} from '../calls';
import {notFound} from '../refusal';

export const tenantCalls: Area = ({account, tenant}) => {
  account.get('/tenant-service/api/config/:subdomain', ({account, world, params}) => {
    const found = world.tenants.find(({subdomain}) => subdomain === params.subdomain);
    const isMember = account.memberships.some(({tenantId}) => tenantId === found?.id);
    if (!found || !isMember) {
      throw notFound('The tenant');
    }
    return found.settings;
  });

  tenant.get('/tenant-service/api/tenantStorages', ({tenant}) => tenant.storages);

  tenant.get('/api/config/getvideobridgeconfig', ({service}) => ({
    hosts: {domain: new URL(service.address).host},
  }));
};
