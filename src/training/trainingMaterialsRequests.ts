import type {RequestBuilders} from '@/core/api/apiTypes';

export const trainingMaterialsRequests = {} satisfies RequestBuilders;
