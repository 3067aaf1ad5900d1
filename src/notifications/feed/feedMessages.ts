export const NO_NOTIFICATIONS_MESSAGE = 'No notifications are here yet';
export const FEED_ERROR_MESSAGE = 'Cannot load notifications. Please try later.';
