export function* healthSaga() {}
