export function* inAppNotificationsSaga() {}
