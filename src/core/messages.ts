export const LOGIN_ERROR_HEADER = 'Sign in';
export const AUTHENTICATION_SESSION_HAS_EXPIRED_MESSAGE =
  'The authentication session has expired. Please, sign in again';
export const APP_DEFAULT_ERROR_MESSAGE = 'Something went wrong. Please try later';
export const CONNECT_ERROR_MESSAGE = 'Connection error';
export const OFFLINE_LINKING_HEADER = 'Link is not available';
export const OFFLINE_LINKING_MESSAGE =
  'The application is in offline mode. Please switch off offline mode before opening another session';
export const OPEN_SESSION_WARNING =
  'You are already logged in to a customer tenant. To access a sign in page, log out and open this link again.';
export const PERMISSONS_ERROR = "Can't start session. Permissions aren't granted";
export const PERMISSIONS_NOT_PROVIDED_MESSAGE = "Permissions aren't provided";
export const UNAVAILABLE_ACTION_MESSAGE =
  'This action is not available in Offline Mode. \n Go to Settings to switch it off.';
export const UNAVAILABLE_ACTION_MESSAGE_WITHOUT_NETWORK = 'This action is not available offline.';
export const DISCARD_SYNC_HEADER_MESSAGE = 'Discard items.';
export const DISCARD_SYNC_MESSAGE =
  'Are you sure you want to discard this sync? Any content that has not been synced will be lost';
export const DISCARD_FAILED_TO_UPLOAD_ITEMS_HEADER_MESSAGE = 'Discard failed to upload items.';
export const DISCARD_FAILED_TO_UPLOAD_ITEMS_MESSAGE =
  'Are you sure you want to discard failed to upload items? This content will be lost';
export const GO_ONLINE_ALERT_NAME = 'Online mode';
export const NEED_SYNC_MESSAGE = 'To return to Online Mode data sync is required.';
export const CALL_ENDED_MESSAGE = 'The call has been ended';

export const REVIEWER_ACCESS_RESTRICTED_MESSAGE = 'Access to the chat is restricted for Reviewer.';
