import type {RequestBuilders} from '@/core/api/apiTypes';

export const formsRequests = {} satisfies RequestBuilders;
