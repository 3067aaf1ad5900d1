/** Why something stands among the failed items although nobody refused it. */
export const CONNECTION_LOST_MESSAGE = 'Problem with network connection.';
