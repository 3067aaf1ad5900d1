import type {RequestBuilders} from '@/core/api/apiTypes';

export const healthDataRequests = {} satisfies RequestBuilders;
