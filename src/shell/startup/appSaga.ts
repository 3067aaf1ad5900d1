export function* appSaga() {}
