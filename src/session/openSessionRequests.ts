import {alertHostRequest} from '@/core/api/alertHostRequest';
import type {RequestBuilders} from '@/core/api/apiTypes';
import {confirmPresenterStateRequest} from '@/core/api/confirmPresenterStateRequest';
import {apiPath} from '@/core/api/outsideValues';
import {timeLimits} from '@/core/api/timeLimits';

type OneContent = {contentId: number};

/** What is asked about one session, and mostly from inside it. */
export const openSessionRequests = {
  getContentRequest: ({sessionId}: {sessionId: number}) => ({
    method: 'get',
    url: apiPath`/api/contents/getpartialcontent/${sessionId}`,
  }),
  updateContentDetailsRequest: ({contentId}: OneContent) => ({
    method: 'get',
    url: apiPath`/api/contents/getpartialcontent/${contentId}`,
  }),
  getUserSessionPermissionsLevelRequest: ({sessionId}: {sessionId: number}) => ({
    method: 'get',
    url: apiPath`/api/permissions/session/${sessionId}`,
  }),
  /** It lets the user in, though it only asks. */
  acceptSessionByContentIdRequest: ({contentId}: OneContent) => ({
    method: 'get',
    url: apiPath`/api/invites/checkcontent/${contentId}`,
    cache: 'no-store' as const,
  }),
  renameContentRequest: ({
    contentId,
    description,
    contentNameParts,
  }: {
    contentId: number;
    description: string;
    contentNameParts?: unknown;
  }) => ({
    method: 'post',
    url: '/api/contents/updatecontentname',
    data: {contentId, description, contentNameParts},
  }),
  leaveContentRequest: ({contentId, userId}: {contentId: number; userId: number}) => ({
    method: 'post',
    url: '/api/contents/leavecontent',
    data: {ContentId: contentId, UserId: userId},
  }),

  // Presenter, call and host
  setPresenterRequest: ({
    ContentId,
    PresenterId,
  }: {
    ContentId: number;
    PresenterId: number | null;
  }) => ({method: 'post', url: '/api/contents/setpresenter', data: {ContentId, PresenterId}}),
  confirmPresenterStateRequest,
  /** Lets its user into one room of the bridge. */
  getJitsiTokenRequest: ({roomName}: {roomName: string}) => ({
    method: 'get',
    url: '/api/contents/getjitsitoken',
    params: {roomName},
    cache: 'no-store' as const,
  }),
  alertHostRequest,
  /** Who needs help must soon know that nobody has heard. */
  alertHostsRequest: () => ({
    method: 'get',
    url: '/api/contents/alertowners',
    timeLimit: timeLimits.press,
    cache: 'no-store' as const,
  }),

  // Metadata
  getContentMetadataTabsRequest: ({contentId}: OneContent) => ({
    method: 'get',
    url: apiPath`/api/contentMetadata/${contentId}/tabs`,
  }),
  getContentMetadataRequest: ({
    contentId,
    tabId,
    skip = 0,
    take = 100,
  }: {
    contentId: number;
    tabId: number | string;
    skip?: number;
    take?: number;
  }) => ({
    method: 'get',
    url: apiPath`/api/contentMetadata/${contentId}/${tabId}`,
    params: {skip, take},
  }),
} satisfies RequestBuilders;
