export function* formsSaga() {}
