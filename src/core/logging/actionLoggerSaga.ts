export function* actionLoggerSaga() {}
