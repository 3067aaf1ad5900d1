import type {IdentitySettings} from './types';

/**
 * Tokens are waited for longer than a connection: an answer that is given up may hold the only refresh
 * token that still works, and the user would have to sign in anew.
 */
export const tokenSeconds = ({connectionTimeoutSeconds}: IdentitySettings) =>
  connectionTimeoutSeconds * 6;
