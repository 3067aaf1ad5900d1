/** Rings for incoming calls while somebody is signed in. There are no calls yet. */
export const VoipNotificationsManagerContainer = () => null;
