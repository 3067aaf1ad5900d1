export function* mainPageSaga() {}
