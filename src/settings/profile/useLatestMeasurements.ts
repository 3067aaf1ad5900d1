/*
 * Loads the latest measurements when they become wanted and passes them to the caller's callback
 * instead of returning them. Each run of the effect has its own abort controller, and its cleanup
 * silences a request that is no longer wanted.
 */
import {useEffect, useState} from 'react';
import {
  imperialBodyMeasureModels,
  metricBodyMeasureModels,
  SystemOfMeasure,
} from '@/health/healthCodes';
import {healthDataRequests} from '@/health/healthDataRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useLatest} from '@/ui/hooks/useLatest';
import type {LatestMeasurement} from './bodyMeasures';

type LatestMeasurements = {
  isWanted: boolean;
  /** The user's own, in whose units the measurements come. */
  systemOfMeasure?: number | null;
  onLoaded: (latest: LatestMeasurement[]) => void;
};

/** Asks once for the user's latest height and weight. Gives whether the answer is still awaited. */
export const useLatestMeasurements = ({isWanted, ...wish}: LatestMeasurements) => {
  const apiFetch = useApiFetch();
  // Read through a ref, so a new callback on each render doesn't start another request.
  const latestWish = useLatest(wish);
  // Starts as wanted, so the first render already shows loading, before the effect has run.
  const [isLoading, setIsLoading] = useState(isWanted);

  useEffect(() => {
    const leaving = new AbortController();
    const load = async () => {
      // Without a known system the imperial models are asked for.
      const isMetric = latestWish.current.systemOfMeasure === SystemOfMeasure.Metric;
      const measureModels = isMetric ? metricBodyMeasureModels : imperialBodyMeasureModels;
      try {
        const request = healthDataRequests.getHealthDataLatestRequest({measureModels});
        const {data} = await apiFetch(request, leaving.signal);
        if (!leaving.signal.aborted) {
          latestWish.current.onLoaded(data as LatestMeasurement[]);
        }
      } catch (error) {
        // A failure leaves the callback uncalled; the form keeps its values and the loading still
        // ends.
        console.debug(error);
      }
      // An aborted run must not end the loading of the run that replaced it.
      if (!leaving.signal.aborted) {
        setIsLoading(false);
      }
    };
    setIsLoading(isWanted);
    if (isWanted) {
      load();
    }
    return () => leaving.abort();
  }, [isWanted, apiFetch, latestWish]);

  return isLoading;
};
