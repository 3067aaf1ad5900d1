export function* sessionsListSaga() {}
