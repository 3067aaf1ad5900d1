import type {RequestBuilders} from './apiTypes';

/** A network that swallows every call must not keep the user on the loading screen. */
const LONGEST_PING = 5_000;

export const accountRequests = {
  pingConnectionRequest: () => ({
    method: 'get',
    url: '/api/account/pingApi',
    timeLimit: LONGEST_PING,
  }),
  getUserRequest: () => ({method: 'get', url: '/api/account/me'}),
  getUserTenantPermissionsLevelRequest: () => ({method: 'get', url: '/api/permissions/tenant'}),
  completeLoginWithInviteRequest: ({inviteToken}: {inviteToken: string}) => ({
    method: 'post',
    url: '/api/account/completeLoginViaInvite',
    data: {token: inviteToken},
  }),
} satisfies RequestBuilders;
