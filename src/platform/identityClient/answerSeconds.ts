import type {IdentitySettings} from './types';

/**
 * Answers are waited for longer than a connection. One with new tokens that is given up may hold the only
 * refresh token that still works, and the user would have to sign in anew.
 */
export const answerSeconds = ({connectionTimeoutSeconds}: IdentitySettings) =>
  connectionTimeoutSeconds * 6;
