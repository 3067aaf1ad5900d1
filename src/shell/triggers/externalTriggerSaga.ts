export function* externalTriggerSaga() {}
