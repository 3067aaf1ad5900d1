import type {RequestBuilders} from '@/core/api/apiTypes';

export const calendarRequests = {} satisfies RequestBuilders;
