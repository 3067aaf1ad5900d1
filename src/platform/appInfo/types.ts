export type AppInfo = {
  /** Chooses the edition. */
  applicationId: string;
  version: string;
  buildNumber: string;
  system: 'ios' | 'android' | 'web';
};
