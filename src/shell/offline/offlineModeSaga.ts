import type {Action} from '@reduxjs/toolkit';
import {call, put, race, select, take, takeLatest} from 'typed-redux-saga';
import {endRefusedSignIn} from '@/auth/signInFlow/endRefusedSignIn';
import {
  disconnect,
  initAppSuccess,
  openPushNotification,
  reconnect,
  setLockedOfflineMode,
  setOfflineModeRequest,
  setOfflineModeSuccess,
  setOnlineModeFailed,
  setOnlineModeRequest,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {
  disconnectRequest,
  disconnectSuccess,
  logout,
  logoutSuccess,
  tenantLoginFailed,
  tenantLoginSuccess,
} from '@/core/actions/loginActions';
import {addNotification} from '@/core/actions/noticeActions';
import {initSessionSuccess} from '@/core/actions/sessionActions';
import {ApiServerError, ProfileDisabledApiError} from '@/core/api/apiErrors';
import {getServiceMessage} from '@/core/api/getServiceMessage';
import {pingService} from '@/core/api/pingService';
import {
  isConnectedSelector,
  isInitializingAppSelector,
  isLogedInSelector,
  isOfflineModeLockedSelector,
  isOfflineModeSelector,
} from '@/core/selectors/appSettingsSelectors';
import {waitsForUserSelector} from '@/core/selectors/queuesSelectors';
import {isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {ExternalTriggerTypes} from '@/core/triggers/externalTriggerTypes';
import {askStayOffline} from './askStayOffline';
import {goOnline} from './goOnline';
import {SERVICE_TROUBLE_MESSAGE} from './offlineMessages';

function* onDisconnect() {
  const isLocked =
    (yield* select(isLogedInSelector)) && (yield* select(isOfflineModeLockedSelector));
  yield* put(setOfflineModeRequest({isLocked}));
}

const isTakenCall = (action: Action) =>
  openPushNotification.match(action) &&
  action.payload.type === ExternalTriggerTypes.IncomingVoipCall;

/** Captured work goes up when the user says so, and not before. */
function* askForSync() {
  const {isStaying, isOvertaken} = yield* race({
    isStaying: call(askStayOffline),
    isOvertaken: take(isTakenCall),
  });
  // The question stays on the screen. "Continue Offline" must not refuse the call, but "Sync" still counts.
  if (isOvertaken && (yield* call(askStayOffline))) {
    return;
  }
  if (yield* select(isOfflineModeSelector)) {
    yield* put(isStaying ? setLockedOfflineMode() : setOnlineModeRequest());
  }
}

function* onReconnect() {
  if (yield* select(isInitializingAppSelector)) {
    // A sign-in that is just being restored loads the same data: it must not lose its answers.
    yield* take([initAppSuccess, tenantLoginSuccess, tenantLoginFailed, logoutSuccess]);
  }
  const isLoggedIn = yield* select(isLogedInSelector);
  if (isLoggedIn && (yield* select(isOfflineModeLockedSelector))) {
    return;
  }
  // The others in a call wait, and nothing may cover "Hang up".
  const isInCall = yield* select(isStartedContentSelector);
  if (isLoggedIn && !isInCall && (yield* select(waitsForUserSelector))) {
    yield* askForSync();
  } else {
    yield* put(setOnlineModeRequest());
  }
}

/** A start with waiting work is offline although the network is there: this is when it is asked. */
function* onSessionOpened() {
  const isConnected = yield* select(isConnectedSelector);
  const isOffline = yield* select(isOfflineModeSelector);
  const isLocked = yield* select(isOfflineModeLockedSelector);
  const canSync = isConnected && isOffline && !isLocked && (yield* select(waitsForUserSelector));
  if (canSync && (yield* pingService())) {
    yield* askForSync();
  }
}

function* onSetOfflineModeRequest({payload}: ReturnType<typeof setOfflineModeRequest>) {
  if (yield* select(isLogedInSelector)) {
    yield* putAndWait(disconnectRequest(), disconnectSuccess);
    yield* put(setOfflineModeSuccess({isLocked: payload?.isLocked === true}));
  } else {
    yield* put(setOfflineModeSuccess());
  }
}

/**
 * Only a refused sign-in and a disabled account sign the user out. Trouble of the service says nothing
 * about the user, whose work must stay within reach.
 */
function* onSetOnlineModeRequest() {
  if (!(yield* select(isLogedInSelector))) {
    yield* put(setOnlineModeSuccess());
    return;
  }
  const {result} = yield* race({
    result: goOnline(),
    // An answer that comes later would claim to be online, or wait for a session that isn't joined again.
    isOvertaken: take([disconnect, setOfflineModeRequest, logout]),
  });
  if (result?.isOnline) {
    yield* put(setOnlineModeSuccess());
    return;
  }
  yield* put(setOnlineModeFailed());
  if (result?.failure?.isSignInRefused) {
    yield* endRefusedSignIn();
  } else if (result?.failure?.error instanceof ProfileDisabledApiError) {
    yield* endRefusedSignIn(result.failure.error.message);
  } else if (result?.failure && !result.failure.isNetworkError) {
    const {error} = result.failure;
    const text =
      error instanceof ApiServerError
        ? SERVICE_TROUBLE_MESSAGE
        : getServiceMessage(error, SERVICE_TROUBLE_MESSAGE);
    yield* put(addNotification({text}));
  }
}

export function* offlineModeSaga() {
  yield* takeLatest(reconnect, guarded(onReconnect));
  yield* takeLatest(disconnect, guarded(onDisconnect));
  yield* takeLatest(setOnlineModeRequest, guarded(onSetOnlineModeRequest));
  yield* takeLatest(setOfflineModeRequest, guarded(onSetOfflineModeRequest));
  yield* takeLatest(initSessionSuccess, guarded(onSessionOpened));
}
