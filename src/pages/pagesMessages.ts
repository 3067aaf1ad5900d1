/**
 * Plain texts that page workflows show to the user, with no placeholders to fill in. Tests compare
 * some of them letter by letter, so a changed wording here needs the same change there.
 */
export const FOLDERS_PERMISSIONS_CHANGED_MESSAGE = 'Folder rights have been changed';
export const GET_PAGE_FAILED_MESAGE = "Can't open page";
export const PAGE_GONE_MESSAGE = 'This page is no longer available';
/**
 * Ends in a full stop because it is two sentences; the one-line notices around it have none.
 */
export const PAGE_WAITS_MESSAGE =
  'This page is still waiting for its upload. Please try again when it is done.';
export const VIDEO_RESTORING_REQUEST_MESSAGE = 'Restoring encoded video';
export const VIDEO_RESTORED_SUCCESSFULLY_MESSAGE = 'Your video was successfully restored';
export const VIDEO_RESTORING_FAILED_MESSAGE = "Can't restore video, please try again later";
export const UNABLE_TO_LOAD_PAGE_FOLDER_PERMISSIONS_MESSAGE =
  'Failed to load access settings. Please try again.';
export const ACCESS_SETTINGS_CHANGE_SUCCESS_MESSAGE = 'Folder rights have been set successfully';
export const ACCESS_SETTINGS_CHANGE_FAILED_MESSAGE =
  'Failed to change access settings. Please try again.';
/** With a full stop, unlike the one of the whole app. */
export const TRASH_ERROR_MESSAGE = 'Something went wrong. Please try later.';
