import type {RequestBuilders} from '@/core/api/apiTypes';

export const privacyPolicyRequests = {} satisfies RequestBuilders;
