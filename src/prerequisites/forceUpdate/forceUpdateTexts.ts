export const FORCE_UPDATE_TITLE = 'A new version is available';
export const FORCE_UPDATE_TEXT =
  'The current version of this application is no longer supported. We apologize for any inconveniences we may have caused you.';
/** Names the failed check in crash reports. */
export const FORCE_UPDATE_ERROR_NAME = 'Force update';
