/** The user closed the sign-in; no alert is due. */
export class AuthCanceledError extends Error {
  override name = 'AuthCanceledError';

  constructor() {
    super('Authentication has been canceled.');
  }
}
