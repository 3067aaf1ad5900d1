import type {RequestBuilders} from '@/core/api/apiTypes';

export const chatRequests = {} satisfies RequestBuilders;
