import type {Action} from '@reduxjs/toolkit';
import {delay, put, race, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {
  setOfflineModeSuccess,
  setOnlineModeFailed,
  setOnlineModeRequest,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {timeLimits} from '@/core/api/timeLimits';
import {isConnectedSelector, isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {isContentOpenedSelector, isStartedContentSelector} from '@/core/selectors/sessionSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {
  OFFLINE_MODE_MESSAGE,
  OFFLINE_MODE_RECONNECTING_MESSAGE,
  ONLINE_MODE_MESSAGE,
} from './offlineMessages';

/**
 * An open session rests until it is joined again, but not for long: its user can go on without a network.
 * The return goes on behind it.
 */
function* coverSession() {
  const notice = {
    text: OFFLINE_MODE_RECONNECTING_MESSAGE,
    isPrimary: true,
    notificationCloseButton: false,
  };
  try {
    yield* race({
      isOver: putAndWait(addNotification(notice), setOnlineModeSuccess, setOnlineModeFailed),
      isTooLong: delay(timeLimits.press),
    });
  } finally {
    // Also when another `setOnlineModeRequest` takes over: only this workflow closes the notice.
    yield* put(removePrimaryNotification());
  }
}

function* onSetOnlineModeSuccess() {
  if (yield* select(isLogedInSelector)) {
    yield* put(addNotification({text: ONLINE_MODE_MESSAGE}));
  }
}

/** Who chose offline mode knows it. */
function* onSetOfflineModeSuccess({payload}: ReturnType<typeof setOfflineModeSuccess>) {
  if ((yield* select(isLogedInSelector)) && !payload?.isLocked) {
    yield* put(addNotification({text: OFFLINE_MODE_MESSAGE}));
  }
}

export function* offlineModeNotificationSaga() {
  // The app tries again by itself, for as long as it takes: only its first try covers the session.
  let hasFailed = false;
  yield* takeEvery([setOnlineModeSuccess, setOnlineModeFailed], ({type}: Action<string>) => {
    hasFailed = type === setOnlineModeFailed.type;
  });
  yield* takeLatest(
    setOnlineModeRequest,
    guarded(function* () {
      // Whoever is in a call must be able to mute and to hang up.
      const isResting =
        (yield* select(isContentOpenedSelector)) && !(yield* select(isStartedContentSelector));
      if (!hasFailed && isResting && (yield* select(isConnectedSelector))) {
        yield* coverSession();
      }
    }),
  );
  yield* takeLatest(setOnlineModeSuccess, guarded(onSetOnlineModeSuccess));
  yield* takeLatest(setOfflineModeSuccess, guarded(onSetOfflineModeSuccess));
}
