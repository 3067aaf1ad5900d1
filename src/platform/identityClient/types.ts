/** How this app is known at the identity server. */
export type IdentitySettings = {
  issuer: string;
  clientId: string;
  /** A page of the identity server itself: the user stays there until they close it. */
  redirectUrl: string;
  scopes: string[];
  connectionTimeoutSeconds: number;
  additionalParameters?: Record<string, string>;
};

export type IdentityTokens = {
  accessToken: string;
  /** ISO date */
  accessTokenExpirationDate: string;
  refreshToken?: string;
  idToken?: string;
};

/**
 * `code`: what the answer names as its error, which may come from a gateway that stands before the
 * identity server; "authentication_failed" when the user closed or cancelled the sign-in. Without a
 * usable answer there is none.
 */
export type IdentityError = Error & {code?: string};

export type IdentityClient = {
  /**
   * Opens the identity server in the system's browser and waits for the way back.
   *
   * A browser opens a small window for it, but only after a press. Without one (a link that signs
   * in by itself) the whole page goes there, and the app starts anew when it comes back. It then
   * begins with the link that was opened last, so the same screen asks for the same sign-in again
   * and gets the tokens of the finished one at once.
   */
  authorize(settings: IdentitySettings): Promise<IdentityTokens>;
  /**
   * Whether the app started with the result of a sign-in and no link leads to the screen that asked
   * for it. A screen that waits for a press then asks by itself: `authorize` with the same settings
   * answers at once. Never on a phone.
   */
  hasReturned(): boolean;
  refresh(settings: IdentitySettings, refreshToken?: string): Promise<IdentityTokens>;
  endSession(settings: IdentitySettings, idToken: string, returnTo: string): Promise<void>;
};
