export function* chatSaga() {}
