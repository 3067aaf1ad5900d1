export function* watchRequest() {}
