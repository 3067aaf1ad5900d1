export type AppInfo = {
  /** As it stands below its icon. */
  name: string;
  /** Chooses the edition. */
  applicationId: string;
  version: string;
  buildNumber: string;
  system: 'ios' | 'android' | 'web';
  /** Android's API level, the main version of iOS, 0 in a browser. */
  systemVersion: number;
  /** "samsung" */
  brand: string;
  /** "SM-G930F" */
  model: string;
};
