import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

type OfSession = {contentId: number};

/** How far the check of a session's forms and pages has come, and who checks what. */
export const contentReviewsRequests = {
  getContentReviewStatusRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/contentsharings/getreviewStatus/${contentId}`,
  }),
  getContentReviewsRequest: ({contentId}: OfSession) => ({
    method: 'get',
    url: apiPath`/api/contentsharings/getreviews/${contentId}`,
  }),
  sendFormsForReviewRequest: ({sessionId}: {sessionId: number}) => ({
    method: 'post',
    url: '/api/contentsharings/incontentreview',
    data: {ContentId: sessionId},
  }),
} satisfies RequestBuilders;
