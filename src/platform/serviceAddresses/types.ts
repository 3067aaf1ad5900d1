/** Where the outside services are, before any developer setting changes it. */
export type ServiceAddresses = {
  apiHost: string;
  authUrl: string;
  /** The health edition has an identity server of its own. */
  healthAuthUrl: string;
  mediaViewerLink: string;
  /** Shows office documents; a document's address goes into its query. */
  officeViewerLink: string;
  /** 3D tours there may have been put away and must be asked for first. */
  tourHost: string;
  /** Pictures of the ground, with {type}, {z}, {x} and {y} to be filled in. Empty: maps have none. */
  mapTiles: string;
};
