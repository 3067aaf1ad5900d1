/** How this app is known at the identity server. */
export type IdentitySettings = {
  issuer: string;
  clientId: string;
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

/** `isNetworkError`: no answer came, so nothing is known about the sign-in itself. */
export type IdentityError = Error & {code?: string; isNetworkError?: boolean};

export type IdentityClient = {
  /** Opens the identity server in the system's browser and waits for the way back. */
  authorize(settings: IdentitySettings): Promise<IdentityTokens>;
  refresh(settings: IdentitySettings, refreshToken?: string): Promise<IdentityTokens>;
  endSession(settings: IdentitySettings, idToken: string, returnTo: string): Promise<void>;
};
