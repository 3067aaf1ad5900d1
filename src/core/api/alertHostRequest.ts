import type {ApiRequest} from './apiTypes';
import {timeLimits} from './timeLimits';

/**
 * The service then tells the owner of the session that somebody needs help, who must soon know if nobody
 * has heard.
 */
export const alertHostRequest = ({contentId}: {contentId?: number}): ApiRequest => ({
  url: '/api/contents/alertowner',
  params: {contentId},
  timeLimit: timeLimits.press,
  cache: 'no-store',
});
