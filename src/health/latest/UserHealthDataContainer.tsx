/*
 * Loads the recent measurements of one person and turns them into rows for the list. The effect
 * asks the service and keeps the mapped records, from which getLatestValues derives the rows. A
 * new person, session, sync date, offline state or system of measure starts another load and
 * aborts the one before.
 */
import {subMonths} from 'date-fns/subMonths';
import {useEffect, useMemo, useState} from 'react';
import {isOfflineModeSelector} from '@/core/selectors/appSettingsSelectors';
import {systemOfMeasureSelector, tenantIdSelector} from '@/core/selectors/userSelectors';
import {useAppSelector} from '@/core/store/hooks';
import {toError} from '@/core/store/workflows';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useOffline} from '@/ui/hooks/useOffline';
import {getAllMeasureModels} from '../healthCodes';
import {healthDataRequests} from '../healthDataRequests';
import {type HealthData, healthDataListMapper} from '../values/healthData';
import {type ChartParams, getLatestValues} from './latestValues';
import {UserHealthData} from './UserHealthData';

/** What is older isn't the latest of anything. */
const LATEST_MONTHS = 3;

type UserHealthDataContainerProps = {
  userId?: number;
  /** The session that lets the user see the values of another. */
  contentId?: number | null;
  /**
   * Only shows the spinner, as a load of its own would; the rows can still be pressed.
   */
  isDisabled?: boolean;
  /** Each change of it loads the values anew. */
  lastSyncDate?: string | null;
  onOpen: (chart: ChartParams) => void;
};

/** The latest value of each measure of one person. */
export const UserHealthDataContainer = ({
  userId,
  contentId = null,
  isDisabled = false,
  lastSyncDate,
  onOpen,
}: UserHealthDataContainerProps) => {
  const apiFetch = useApiFetch();
  const {skipInOffline} = useOffline();
  const system = useAppSelector(systemOfMeasureSelector);
  const tenantId = useAppSelector(tenantIdSelector);
  const isOfflineMode = useAppSelector(isOfflineModeSelector);
  // Undefined until a first load succeeds, which leaves the rows blank; an empty array gives "No
  // Data" instead.
  const [records, setRecords] = useState<HealthData[]>();
  const [isLoading, setIsLoading] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: after a sync, and back online, there may be more
  useEffect(() => {
    const leaving = new AbortController();
    const load = async () => {
      const request = healthDataRequests.getAllHealthDataHistoryRequest({
        measureModels: getAllMeasureModels(system),
        userId,
        tenantId,
        contentId,
        startTime: subMonths(Date.now(), LATEST_MONTHS).toISOString(),
      });
      let loaded: HealthData[] | undefined;
      // The mapping is inside the try too, so an answer that can't be mapped ends like a failed
      // call, with a warning.
      try {
        loaded = healthDataListMapper((await apiFetch(request, leaving.signal)).data, system);
      } catch (failure) {
        console.warn('loadHealthData error', toError(failure).message);
      }
      // A load that was left must not touch the state: the next one has already turned the spinner
      // on, and this one would turn it off too early.
      if (!leaving.signal.aborted) {
        // After a failure loaded is undefined, and the records known before stay.
        setRecords(known => loaded ?? known);
        setIsLoading(false);
      }
    };
    setIsLoading(true);
    load();
    return () => leaving.abort();
  }, [apiFetch, lastSyncDate, isOfflineMode, system, userId, tenantId, contentId]);

  return (
    <UserHealthData
      values={useMemo(() => getLatestValues(records, system), [records, system])}
      isLoading={isLoading || isDisabled}
      onOpen={chart => skipInOffline(() => onOpen(chart))}
    />
  );
};
