/** Draws the notices over all screens. None are drawn yet. */
export const NotificationsListContainer = () => null;
