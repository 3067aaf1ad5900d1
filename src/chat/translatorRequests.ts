import type {RequestBuilders} from '@/core/api/apiTypes';

export const translatorRequests = {} satisfies RequestBuilders;
