import type {RequestBuilders} from '@/core/api/apiTypes';

export const pageRequests = {} satisfies RequestBuilders;
