export type AppStore = {
  /** The address of the app's page in the phone's store, or null when there is none. */
  getPageAddress(app: {iOSAppId?: string | null; appId: string}): Promise<string | null>;
  isNewerVersionAvailable(): Promise<boolean>;
};
