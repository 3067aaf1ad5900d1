export function* contentUsersSaga() {}
