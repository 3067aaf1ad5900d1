export function* sessionSaga() {}
