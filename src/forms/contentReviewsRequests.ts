import type {RequestBuilders} from '@/core/api/apiTypes';

export const contentReviewsRequests = {} satisfies RequestBuilders;
