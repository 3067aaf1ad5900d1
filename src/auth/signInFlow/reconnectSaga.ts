import {isAnyOf} from '@reduxjs/toolkit';
import {all, delay, put, race, select, take, takeLatest} from 'typed-redux-saga';
import * as app from '@/core/actions/appActions';
import * as login from '@/core/actions/loginActions';
import {ApiConnectionError, isUnanswered} from '@/core/api/apiErrors';
import {timeLimits} from '@/core/api/timeLimits';
import {APP_DEFAULT_ERROR_MESSAGE} from '@/core/messages';
import {
  isConnectedSelector,
  isOfflineModeSelector,
  lastAuthInfoUpdateSelector,
  tenantSubdomainSelector,
} from '@/core/selectors/appSettingsSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {openAppPrerequisites} from '@/prerequisites/appPrerequisitesActions';
import {checkNewVersionApp} from '@/prerequisites/checkAppPrerequisites';
import {isSignInRefused, isUserRefused} from './loadFailures';

const isFailed = isAnyOf(
  login.getUserFailed,
  login.getUserTenantPermissionsLevelFailed,
  login.getJitsiConfigFailed,
  login.getTenantSettingsFailed,
  app.getTenantStorageListFailed,
  app.signalRConnectFailed,
);

/** Loads all that belongs to the signed-in user, side by side, and gives what went wrong. */
function* loadUserData() {
  const tenantSubdomain = (yield* select(tenantSubdomainSelector)) ?? '';
  const answers = yield* all({
    user: putAndWait(login.getUserRequest(), login.getUserSuccess, login.getUserFailed),
    permissions: putAndWait(
      login.getUserTenantPermissionsLevelRequest(),
      login.getUserTenantPermissionsLevelSuccess,
      login.getUserTenantPermissionsLevelFailed,
    ),
    tenantSettings: putAndWait(
      login.getTenantSettingsRequest({tenantSubdomain}),
      login.getTenantSettingsSuccess,
      login.getTenantSettingsFailed,
    ),
    storages: putAndWait(
      app.getTenantStorageListRequest(),
      app.getTenantStorageListSuccess,
      app.getTenantStorageListFailed,
    ),
    videobridge: putAndWait(
      login.getJitsiConfigRequest(),
      login.getJitsiConfigSuccess,
      login.getJitsiConfigFailed,
    ),
    hub: putAndWait(
      app.signalRConnectRequest(),
      app.signalRConnectSuccess,
      app.signalRConnectFailed,
    ),
  });
  // The first of these tells the user best what is wrong.
  const {user, permissions, videobridge, tenantSettings, storages, hub} = answers;
  const errors = [user, permissions, videobridge, tenantSettings, storages, hub]
    .filter(isFailed)
    .map(({payload}) => payload.error);
  // A 403 to any other read doesn't shut the user out of the tenant.
  const isRefused =
    errors.some(isSignInRefused) ||
    (login.getUserFailed.match(user) && isUserRefused(user.payload.error));
  return {errors, isRefused};
}

function* onReconnectRequest({payload}: ReturnType<typeof login.reconnectRequest>) {
  const initApp = Boolean(payload?.initApp);
  const canWorkOffline = initApp && Boolean(yield* select(lastAuthInfoUpdateSelector));
  const isOnline = initApp
    ? !(yield* select(isOfflineModeSelector))
    : yield* select(isConnectedSelector);
  if (!isOnline) {
    yield* put(
      canWorkOffline
        ? login.reconnectCanceled()
        : login.reconnectFailed({isNetworkError: true, error: new ApiConnectionError()}),
    );
    return;
  }

  const {loaded} = yield* race({
    loaded: loadUserData(),
    isTooLate: delay(initApp ? timeLimits.signIn : timeLimits.comeback),
  });
  const {errors, isRefused} = loaded ?? {errors: [new ApiConnectionError()], isRefused: false};
  if (errors.length === 0) {
    yield* put(login.reconnectSuccess({lastUpdate: new Date().toISOString(), initApp}));
    return;
  }
  yield* put(app.signalRDisconnectRequest());
  const error = errors.find(Boolean) ?? new Error(APP_DEFAULT_ERROR_MESSAGE);
  // A start while the service is in trouble: the stored data are there to work with.
  if (canWorkOffline && !isRefused) {
    yield* put(login.reconnectCanceled({error}));
    return;
  }
  yield* put(
    login.reconnectFailed({
      isNetworkError: isUnanswered(error),
      isSignInRefused: errors.some(isSignInRefused),
      error,
    }),
  );
}

/** After a log-out the outcome is nobody's: it would mark the data of a user who has left as fresh. */
function* reconnectUntilLogout(request: ReturnType<typeof login.reconnectRequest>) {
  yield* race({reconnect: onReconnectRequest(request), isLoggedOut: take(login.logout)});
}

function* onDisconnectRequest() {
  yield* putAndWait(app.signalRDisconnectRequest(), app.signalRDisconnectSuccess);
  yield* put(login.disconnectSuccess());
}

/** A tenant login makes this check itself, with the others. */
function* onReconnectSuccess({payload}: ReturnType<typeof login.reconnectSuccess>) {
  if (!payload.initApp && (yield* checkNewVersionApp())) {
    yield* put(openAppPrerequisites());
  }
}

export function* reconnectSaga() {
  yield* takeLatest(login.reconnectRequest, guarded(reconnectUntilLogout));
  yield* takeLatest(login.disconnectRequest, guarded(onDisconnectRequest));
  yield* takeLatest(login.reconnectSuccess, guarded(onReconnectSuccess));
}
