export const FOLDER_GONE_MESSAGE =
  'The folder of some pages is gone or no longer open to you. Upload them to the Main Gallery, where everybody in the session can see them?';
