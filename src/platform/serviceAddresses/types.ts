/** Where the outside services are, before any developer setting changes it. */
export type ServiceAddresses = {
  apiHost: string;
  authUrl: string;
  /** The health edition has an identity server of its own. */
  healthAuthUrl: string;
  mediaViewerLink: string;
};
