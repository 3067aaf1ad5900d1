import type {ApiRequest} from './apiTypes';

/** The service then tells the owner of the session that somebody needs help. */
export const alertHostRequest = ({contentId}: {contentId?: number}): ApiRequest => ({
  url: '/api/contents/alertowner',
  params: {contentId},
});
