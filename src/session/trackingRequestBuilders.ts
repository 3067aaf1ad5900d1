import type {RequestBuilders} from '@/core/api/apiTypes';

export const trackingRequestBuilders = {} satisfies RequestBuilders;
