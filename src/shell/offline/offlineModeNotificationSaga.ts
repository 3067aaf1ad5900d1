import {put, select, takeLatest} from 'typed-redux-saga';
import {
  setOfflineModeSuccess,
  setOnlineModeFailed,
  setOnlineModeRequest,
  setOnlineModeSuccess,
} from '@/core/actions/appActions';
import {addNotification, removePrimaryNotification} from '@/core/actions/noticeActions';
import {isConnectedSelector, isLogedInSelector} from '@/core/selectors/appSettingsSelectors';
import {isContentOpenedSelector} from '@/core/selectors/sessionSelectors';
import {guarded, putAndWait} from '@/core/store/workflows';
import {
  OFFLINE_MODE_MESSAGE,
  OFFLINE_MODE_RECONNECTING_MESSAGE,
  ONLINE_MODE_MESSAGE,
} from './offlineMessages';

/** An open session rests until it is joined again. */
function* onSetOnlineModeRequest() {
  if ((yield* select(isContentOpenedSelector)) && (yield* select(isConnectedSelector))) {
    const notice = {
      text: OFFLINE_MODE_RECONNECTING_MESSAGE,
      isPrimary: true,
      notificationCloseButton: false,
    };
    try {
      yield* putAndWait(addNotification(notice), setOnlineModeSuccess, setOnlineModeFailed);
    } finally {
      // Also when another request takes over: nobody else could close it.
      yield* put(removePrimaryNotification());
    }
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
  yield* takeLatest(setOnlineModeRequest, guarded(onSetOnlineModeRequest));
  yield* takeLatest(setOnlineModeSuccess, guarded(onSetOnlineModeSuccess));
  yield* takeLatest(setOfflineModeSuccess, guarded(onSetOfflineModeSuccess));
}
