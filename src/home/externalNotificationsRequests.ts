import type {RequestBuilders} from '@/core/api/apiTypes';

export const externalNotificationsRequests = {} satisfies RequestBuilders;
