export function* trackingMapSaga() {}
