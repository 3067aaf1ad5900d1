/** The sign-in as the phone keeps it. */
export type StoredAccessToken = {
  accessToken: string;
  /** From this moment the token counts as expired: a little before the identity server says so. */
  accessTokenExpirationDate: string;
  /** The same moment in milliseconds. */
  accessTokenExpirationTimestamp: number;
  refreshToken: string;
  idToken: string;
};
