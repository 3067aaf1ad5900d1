import type {RequestBuilders} from '@/core/api/apiTypes';

export const sessionsRequestBuilders = {} satisfies RequestBuilders;
