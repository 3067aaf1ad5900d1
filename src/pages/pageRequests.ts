import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

type OfSession = {contentId: number};

export const pageRequests = {
  getContentMediaRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pages/bycontent/${contentId}`,
  }),
  getContentMediaFoldersRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/pagefolder/bycontent/${contentId}`,
  }),
} satisfies RequestBuilders;
