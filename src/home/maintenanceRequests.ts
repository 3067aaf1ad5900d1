import type {RequestBuilders} from '@/core/api/apiTypes';

export const maintenanceRequests = {} satisfies RequestBuilders;
