import type {RequestBuilders} from './apiTypes';

export const accountRequests = {
  pingConnectionRequest: () => ({method: 'get', url: '/api/account/pingApi'}),
  getUserRequest: () => ({method: 'get', url: '/api/account/me'}),
  getUserTenantPermissionsLevelRequest: () => ({method: 'get', url: '/api/permissions/tenant'}),
  completeLoginWithInviteRequest: ({inviteToken}: {inviteToken: string}) => ({
    method: 'post',
    url: '/api/account/completeLoginViaInvite',
    data: {token: inviteToken},
  }),
} satisfies RequestBuilders;
