import {put, takeEvery} from 'typed-redux-saga';
import {addNotification} from '@/core/actions/noticeActions';
import {guarded} from '@/core/store/workflows';
import {createNotification} from './inAppNotification';
import {addPrimaryNotification, addRegularNotification} from './inAppNotificationsActions';

function* onAddNotification({payload}: ReturnType<typeof addNotification>) {
  const notification = createNotification(payload);
  yield* put(
    notification.isPrimary
      ? addPrimaryNotification(notification)
      : addRegularNotification(notification),
  );
}

export function* inAppNotificationsSaga() {
  yield* takeEvery(addNotification, guarded(onAddNotification));
}
