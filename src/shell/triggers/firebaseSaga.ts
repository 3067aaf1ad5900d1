import {call, fork, select, takeEvery, takeLatest} from 'typed-redux-saga';
import {initApp, openPushNotification, resetAppData} from '@/core/actions/appActions';
import {logout} from '@/core/actions/loginActions';
import {getTotalNotificationsCountSuccess} from '@/core/actions/notificationActions';
import {totalExternalNotificationsCountSelector} from '@/core/selectors/externalNotificationsSelectors';
import {guarded} from '@/core/store/workflows';
import {analytics} from '@/platform/analytics';
import {pushMessages} from '@/platform/pushMessages';
import {externalTriggerHandler} from './externalTriggerHandler';
import {pushTopicsSaga} from './pushTopicsSaga';
import {waitUntilReady} from './waitUntilReady';

function* onInitApp() {
  yield* call(analytics.enable);
}

function* onOpenPushNotification({payload}: ReturnType<typeof openPushNotification>) {
  if (yield* waitUntilReady()) {
    yield* externalTriggerHandler(payload);
  }
}

/** What lies in the phone's list of notices is for the user who has just left. */
function* onLogout() {
  yield* call(pushMessages.cancelAllNotices);
}

function* onCountChange() {
  yield* call(pushMessages.setBadge, yield* select(totalExternalNotificationsCountSelector));
}

/** Pushes: which of them reach this phone, and what a press on one does. */
export function* firebaseSaga() {
  yield* fork(pushTopicsSaga);
  yield* takeEvery(openPushNotification, guarded(onOpenPushNotification));
  yield* takeEvery(logout, guarded(onLogout));
  yield* takeEvery([getTotalNotificationsCountSuccess, resetAppData], guarded(onCountChange));
  yield* takeLatest(initApp, guarded(onInitApp));
}
