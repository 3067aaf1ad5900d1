import type {ApiRequest} from './apiTypes';
import {timeLimits} from './timeLimits';

/**
 * The service tells the session's owner that the user needs help. The limit is short: the user must soon know
 * when the call didn't get through.
 */
export const alertHostRequest = ({contentId}: {contentId?: number}): ApiRequest => ({
  url: '/api/contents/alertowner',
  params: {contentId},
  timeLimit: timeLimits.press,
  cache: 'no-store',
});
