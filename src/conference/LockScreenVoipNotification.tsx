/** Android's incoming-call screen over the lock screen. There are no calls yet. */
export const LockScreenVoipNotification = () => null;
