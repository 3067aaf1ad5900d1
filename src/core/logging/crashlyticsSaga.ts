export function* crashlyticsSaga() {}
