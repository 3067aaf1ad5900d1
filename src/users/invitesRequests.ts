import type {RequestBuilders} from '@/core/api/apiTypes';

export const invitesRequests = {} satisfies RequestBuilders;
