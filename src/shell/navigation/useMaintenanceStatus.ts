import {useEffect, useState} from 'react';
import {type MaintenanceStatus, remoteConfigService} from '@/core/config/remoteConfigService';
import {getInstalledBuild} from '@/prerequisites/installedBuild';

/** The maintenance notice that applies to this build, or null. */
export const checkMaintenanceStatus = async (): Promise<MaintenanceStatus | null> => {
  const status = await remoteConfigService.getMaintenanceStatus();
  const build = getInstalledBuild();
  const isMeant =
    status &&
    build >= status.minimumActiveBuildVersion &&
    build <= status.maximumActiveBuildVersion;
  return isMeant ? status : null;
};

/** Asked once a start. Until the answer is there the app goes on as usual. */
export const useMaintenanceStatus = () => {
  const [status, setStatus] = useState<MaintenanceStatus | null>(null);
  useEffect(() => {
    checkMaintenanceStatus().then(setStatus);
  }, []);
  return status;
};
