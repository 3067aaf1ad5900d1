/** Signing in and out at the identity server. */
export type IAuthService = {
  login(tenantSubdomain?: string): Promise<void>;
  loginWithInvite(tenantSubdomain: string, inviteToken: string): Promise<void>;
  /** Opens the account pages of the identity server, or one of them by its path. */
  viewAccount(path?: string): Promise<void>;
  /**
   * Forgets the sign-in on this phone; the identity server is not asked. It may go on knowing the user, so
   * after a log-out that they chose the next sign-in asks who it is.
   */
  logout(options?: {isForced?: boolean}): Promise<void>;
  /** Ends the session at the identity server; never fails. */
  logoutFromIdentityServer(): Promise<void>;
  setTenantSubdomain(subdomain: string): Promise<void>;
  /** Runs when the identity server refuses a new token to whoever is signed in. */
  onSignInRefused(listener: () => void): () => void;
};

/**
 * What every call to the service needs of the sign-in. Both token operations give null when there
 * is no sign-in or when it was refused, and fail with `ApiConnectionError` when a refresh got no
 * answer: then nothing is known about the sign-in, and the user keeps it.
 */
export type IIdentityService = {
  getAccessToken(): Promise<string | null>;
  /** `refused`: the token that the service has just turned down, so never given again. */
  refreshAccessToken(refused?: string): Promise<string | null>;
  getTenantSubdomain(): Promise<string | null>;
  /** Who is signed in where: another one after each sign-in, log-out and change of tenant. */
  getCaller(): symbol;
};
