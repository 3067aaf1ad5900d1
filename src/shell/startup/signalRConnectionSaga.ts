export function* signalRConnectionSaga() {}
