import type {RequestBuilders} from '@/core/api/apiTypes';
import {apiPath} from '@/core/api/outsideValues';

export const invitesRequests = {
  acceptInviteRequest: ({inviteId}: {inviteId: number}) => ({
    method: 'put',
    url: apiPath`/api/invites/${inviteId}/accept`,
  }),
} satisfies RequestBuilders;
