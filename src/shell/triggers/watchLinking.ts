export function* watchLinking() {}
