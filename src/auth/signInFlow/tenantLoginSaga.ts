import {call, put, race, select, take} from 'typed-redux-saga';
import {
  initApp,
  initAppData,
  resetAppData,
  setExternalTrigger,
  setTenantSubdomain,
} from '@/core/actions/appActions';
import {
  completeLoginWithInviteFailed,
  completeLoginWithInviteRequest,
  completeLoginWithInviteSuccess,
  logout,
  logoutSuccess,
  reconnectCanceled,
  reconnectFailed,
  reconnectRequest,
  reconnectSuccess,
  type TenantLoginParams,
  TenantLoginType,
  tenantLoginFailed,
  tenantLoginRequest,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';
import {
  isOfflineModeLockedSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {authService, userService} from '@/core/services';
import {putAndWait, toError} from '@/core/store/workflows';
import {externalTriggerFactory} from '@/core/triggers/externalTriggerFactory';
import {checkAppPrerequisites} from '@/prerequisites/checkAppPrerequisites';
import {tenantLoginStarted} from './tenantLoginActions';

/**
 * Signs in to one tenant at a time. Requests that come at another time are dropped. A log-out ends
 * a login that still runs, or it would sign the user in again without tokens.
 */
export function* tenantLoginSaga() {
  while (true) {
    const {payload} = yield* take(tenantLoginRequest);
    yield* put(tenantLoginStarted());
    const {isSignedIn, loggedOut} = yield* race({
      isSignedIn: tenantLogin(payload),
      loggedOut: take(logout),
    });
    if (isSignedIn || loggedOut) {
      yield* take([logoutSuccess, initApp]);
    }
  }
}

/** Ends with exactly one success or failure, and gives whether it was a success. */
function* tenantLogin(params: TenantLoginParams) {
  try {
    if (params.type !== TenantLoginType.RestoreTenantLogin) {
      yield* put(resetAppData());
      yield* initTenant(params);
    }
    const isAppPrerequisitesRequired = yield* initUserData();
    yield* put(tenantLoginSuccess({...params, isAppPrerequisitesRequired}));
    return true;
  } catch (thrown) {
    yield* put(tenantLoginFailed({...params, error: toError(thrown)}));
    return false;
  }
}

/** Everything after this is asked in the name of the tenant, which may refuse the user here. */
function* initTenant(params: TenantLoginParams) {
  const {tenantSubdomain} = params;
  if (!tenantSubdomain) {
    throw new Error(`${params.type} names no tenant`);
  }
  yield* put(setTenantSubdomain(tenantSubdomain));
  yield* call([authService, authService.setTenantSubdomain], tenantSubdomain);
  yield* call([userService, userService.activateDisabledUserWithIvites]);
  const contentId = yield* getInvitedContentId(params);
  if (contentId) {
    yield* put(setExternalTrigger(externalTriggerFactory.openSession(contentId)));
  }
}

/** The session that an invitation or a link leads to; it opens once the user is signed in. */
function* getInvitedContentId({type, contentId, inviteToken = ''}: TenantLoginParams) {
  if (type === TenantLoginType.TenantLoginByInvite) {
    return contentId;
  }
  if (type === TenantLoginType.TenantLoginByInviteWithPassword) {
    const answer = yield* putAndWait(
      completeLoginWithInviteRequest({inviteToken}),
      completeLoginWithInviteSuccess,
      completeLoginWithInviteFailed,
    );
    if (completeLoginWithInviteFailed.match(answer)) {
      throw answer.payload.error;
    }
    return answer.payload.response.data;
  }
  return undefined;
}

/** Loads what the signed-in user works with. Gives whether a page must be dealt with first. */
function* initUserData() {
  const isOffline = yield* select(isOfflineModeSelector);
  if (isOffline && (yield* select(isOfflineModeLockedSelector))) {
    return false;
  }
  const answer = yield* putAndWait(
    reconnectRequest({initApp: true}),
    reconnectSuccess,
    reconnectCanceled,
    reconnectFailed,
  );
  if (reconnectFailed.match(answer)) {
    throw answer.payload.error;
  }
  yield* put(initAppData());
  return yield* checkAppPrerequisites();
}
