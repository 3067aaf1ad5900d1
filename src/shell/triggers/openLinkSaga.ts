export function* openLinkSaga() {}
