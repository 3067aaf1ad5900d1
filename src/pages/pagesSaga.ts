export function* pagesSaga() {}
