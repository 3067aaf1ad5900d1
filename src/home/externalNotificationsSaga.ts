import {put, takeLatest} from 'typed-redux-saga';
import {initAppData} from '@/core/actions/appActions';
import {getTotalNotificationsCountRequest} from './externalNotificationsActions';

function* getNotificationsCount() {
  yield* put(getTotalNotificationsCountRequest());
}

/** Keeps the number of waiting notifications up to date. */
export function* externalNotificationsSaga() {
  yield* takeLatest(initAppData, getNotificationsCount);
}
