import type {RequestBuilders} from '@/core/api/apiTypes';

export const maintenanceRequests = {
  getMaintenanceMessageRequest: () => ({method: 'get', url: '/api/maintenance/message'}),
} satisfies RequestBuilders;
