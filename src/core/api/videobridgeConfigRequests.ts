import type {RequestBuilders} from './apiTypes';

export const videobridgeConfigRequests = {
  getJitsiConfigRequest: () => ({method: 'get', url: '/api/config/getvideobridgeconfig'}),
} satisfies RequestBuilders;
