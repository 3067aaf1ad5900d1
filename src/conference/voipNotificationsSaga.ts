/**
 * Finishes on its first step without yielding an effect, so waiting for it holds nothing up.
 */
export function* voipNotificationsSaga() {}
