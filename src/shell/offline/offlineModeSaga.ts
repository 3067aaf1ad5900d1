export function* offlineModeSaga() {}
