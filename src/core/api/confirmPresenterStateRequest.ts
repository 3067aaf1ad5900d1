import {apiPath} from './outsideValues';

/** Whether a session's call runs. */
export const confirmPresenterStateRequest = ({contentId}: {contentId: number}) => ({
  method: 'get' as const,
  url: apiPath`/api/contents/confirmpresenterstate/${contentId}`,
});
