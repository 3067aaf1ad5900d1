export function* defaultJitsiConfigSaga() {}
