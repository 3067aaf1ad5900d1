export function* jitsiSaga() {}
