import type {RequestBuilders} from '@/core/api/apiTypes';

export const usersRequests = {} satisfies RequestBuilders;
