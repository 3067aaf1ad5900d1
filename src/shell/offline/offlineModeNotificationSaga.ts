export function* offlineModeNotificationSaga() {}
