import {type Action, createAction} from '@reduxjs/toolkit';
import type {CurrentUser} from '@/core/records/currentUser';
import {createRequestActions} from './createRequestActions';

export const TenantLoginType = {
  /** A tenant picked from the list, or switched to. */
  TenantLogin: 'TenantLogin',
  /** An invitation link with a token; the service tells which session it is for. */
  TenantLoginByInviteWithPassword: 'TenantLoginByInviteWithPassword',
  /** A link that names the session to open. */
  TenantLoginByInvite: 'TenantLoginByInvite',
  /** The app starts with a stored sign-in. */
  RestoreTenantLogin: 'RestoreTenantLogin',
} as const;
export type TenantLoginType = (typeof TenantLoginType)[keyof typeof TenantLoginType];

export type TenantLoginParams = {
  type: TenantLoginType;
  /** Null for a restored sign-in, which keeps the stored tenant. */
  tenantSubdomain: string | null;
  contentId?: number;
  inviteToken?: string;
};

export const tenantLoginRequest = createAction<TenantLoginParams>('[LOGIN]TENANT_LOGIN');
export const tenantLoginSuccess = createAction<
  TenantLoginParams & {isAppPrerequisitesRequired: boolean}
>('[LOGIN]TENANT_LOGIN_SUCCESS');
export const tenantLoginFailed = createAction<TenantLoginParams & {error: Error}>(
  '[LOGIN]TENANT_LOGIN_FAILED',
);

/**
 * `keepIdentity` leaves the identity-server sign-in in place, for a switch of tenant. `isForced`: the
 * service has refused the user, who has not chosen to go.
 */
export const logout = createAction<{keepIdentity?: boolean; isForced?: boolean} | undefined>(
  '[LOGIN]LOGOUT',
);
export const logoutSuccess = createAction<{keepIdentity: boolean}>('[LOGIN]LOGOUT_SUCCESS');
export const switchTenant = createAction<{tenantSubdomain: string}>('[LOGIN]SWITCH_TENANT');
export const switchTenantFailed = createAction('[LOGIN]SWITCH_TENANT_FAILED');

/** Loads the signed-in user's data anew; `initApp` is true while a tenant login runs. */
export const reconnectRequest = createAction<{initApp: boolean} | undefined>(
  '[LOGIN]RECONNECT_RQST',
);
export const reconnectSuccess = createAction<{lastUpdate: string; initApp: boolean}>(
  '[LOGIN]RECONNECT_SUCCESS',
);
/** The app is online again after offline mode. A start also puts `reconnectSuccess`, and loads everything anyway. */
export const isBackOnline = (action: Action) =>
  reconnectSuccess.match(action) && !action.payload.initApp;
/** The app starts with what is stored. `error`: the service is there but in trouble. */
export const reconnectCanceled = createAction<{error: Error} | undefined>(
  '[LOGIN]RECONNECT_CANCELED',
);
/** Only with `isSignInRefused` does the user have to sign in again. */
export const reconnectFailed = createAction<{
  isNetworkError?: boolean;
  isSignInRefused?: boolean;
  error: Error;
}>('[LOGIN]RECONNECT_FAILED');
export const disconnectRequest = createAction('[LOGIN]DISCONNECT_RQST');
export const disconnectSuccess = createAction('[LOGIN]DISCONNECT_SUCCESS');

export const openLink = createAction<{url: string}>('OPEN_LINK');

export const {
  request: getUserRequest,
  success: getUserSuccess,
  failed: getUserFailed,
} = createRequestActions<undefined, CurrentUser>('GET_USER');

export const {
  request: getUserTenantPermissionsLevelRequest,
  success: getUserTenantPermissionsLevelSuccess,
  failed: getUserTenantPermissionsLevelFailed,
} = createRequestActions<undefined, {Permissions: number[]}>('GET_USER_TENANT_PERMISSIONS_LEVEL');

export const {
  request: getTenantSettingsRequest,
  success: getTenantSettingsSuccess,
  failed: getTenantSettingsFailed,
} = createRequestActions<{tenantSubdomain: string}, Record<string, unknown>>('GET_TENANT_SETTINGS');

export const {
  request: getJitsiConfigRequest,
  success: getJitsiConfigSuccess,
  failed: getJitsiConfigFailed,
} = createRequestActions<undefined, {hosts?: {domain?: string}}>('GET_JITSI_CONFIG');

export const {
  request: completeLoginWithInviteRequest,
  success: completeLoginWithInviteSuccess,
  failed: completeLoginWithInviteFailed,
} = createRequestActions<{inviteToken: string}, number>('COMPLETE_LOGIN_WITH_INVITE');

/** Replaces the whole record: copy the current user and change what changed. */
export const updateUser = createAction<CurrentUser>('UPDATE_USER');
