/** Why something stands among the failed items although nobody refused it. */
export const CONNECTION_LOST_MESSAGE = 'Problem with network connection.';

export const FOLDER_GONE_MESSAGE =
  'The folder of some pages is gone or no longer open to you. Upload them to the Main Gallery, where everybody in the session can see them?';
