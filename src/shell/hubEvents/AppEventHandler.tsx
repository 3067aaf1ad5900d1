/** Listens to what the service tells the whole app. Nothing is listened to yet. */
export const AppEventHandler = () => null;
