import type {RequestBuilders} from '@/core/api/apiTypes';

export const recordingRequests = {} satisfies RequestBuilders;
