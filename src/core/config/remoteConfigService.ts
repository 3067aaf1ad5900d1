import {RemoteConfigStorage} from './RemoteConfigStorage';

/** A notice for a range of builds; the app shows nothing else while it applies. */
export type MaintenanceStatus = {
  minimumActiveBuildVersion: number;
  maximumActiveBuildVersion: number;
  maintenanceMessage: string;
  isUpdateButtonEnabled: boolean;
};

/** What the service's operators steer without a new build. */
export class RemoteConfigService {
  static readonly apiEndpointsKey = 'apiEndpoints';
  static readonly minimumActiveBuildVersionKey = 'minimumActiveBuildVersion';
  static readonly maintenanceStatus = 'maintenanceStatus';
  static readonly identityServerEndpoitsKey = 'identityServerEndpoits';

  constructor(private readonly storage: RemoteConfigStorage) {}

  /** Builds below this number may no longer be used; 0 allows all. */
  getMinimumActiveBuildVersion() {
    return this.storage.getNumber(RemoteConfigService.minimumActiveBuildVersionKey);
  }

  getApiEndpoints() {
    return this.storage.getArray<{name: string; apiPath: string; authUrl: string}>(
      RemoteConfigService.apiEndpointsKey,
    );
  }

  getIdentityServerEndpoints() {
    return this.storage.getArray<{name: string; value: string}>(
      RemoteConfigService.identityServerEndpoitsKey,
    );
  }

  getMaintenanceStatus() {
    return this.storage.getObject<MaintenanceStatus>(RemoteConfigService.maintenanceStatus);
  }
}

export const remoteConfigService = new RemoteConfigService(new RemoteConfigStorage());
