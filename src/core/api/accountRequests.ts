import type {RequestBuilders} from './apiTypes';
import {timeLimits} from './timeLimits';

export const accountRequests = {
  pingConnectionRequest: () => ({
    method: 'get',
    url: '/api/account/pingApi',
    timeLimit: timeLimits.start,
    isForAnybody: true,
  }),
  getUserRequest: () => ({method: 'get', url: '/api/account/me'}),
  getUserTenantPermissionsLevelRequest: () => ({method: 'get', url: '/api/permissions/tenant'}),
  completeLoginWithInviteRequest: ({inviteToken}: {inviteToken: string}) => ({
    method: 'post',
    url: '/api/account/completeLoginViaInvite',
    data: {token: inviteToken},
    timeLimit: timeLimits.signIn,
  }),
} satisfies RequestBuilders;
