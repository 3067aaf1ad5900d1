export const CONTENT_ERROR_MESSAGE = "Session's not found";
export const CONTENT_ERROR_MESSAGE_OFFLINE = "The session isn't available in offline mode";
export const PRIVACY_POLICY_ERROR_MESSAGE = 'Privacy policy is required';
export const JOIN_CONFERENCE_MESSAGE =
  'This room is in presentation mode. Do you want to enter presentation?';
export const CREATE_SESSION_ERROR_MESSAGE = 'Cannot create the session. Please, try later';
export const ACCEPT_SESSION_ERROR_MESSAGE = 'Accept session failed';
export const RENAME_ERROR_MESSAGE = "Can't rename a session. Please try later.";
