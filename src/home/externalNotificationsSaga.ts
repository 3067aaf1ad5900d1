export function* externalNotificationsSaga() {}
