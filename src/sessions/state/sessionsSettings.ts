/** The tenant's limits for sessions, stored as the service sends them. Empty until they first came. */
export type SessionsSettings = {
  /** So often a session may be opened again without asking an administrator. */
  SingleSessionActivationsLimit?: number | null;
  UserSessionCreationLimitUnlimited?: boolean;
  UserSessionCreationLimit?: number;
  UserSessionCreatedNumberTimes?: number;
};
