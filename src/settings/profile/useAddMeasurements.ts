/*
 * Sends a batch of measurements and, when it is unclear whether a post arrived, looks for its
 * result among the latest stored values.
 */
import {cameOfCall} from '@/core/api/cameOfCall';
import {type HealthDataRequest, healthDataRequests} from '@/health/healthDataRequests';
import {useApiFetch} from '@/ui/hooks/useApiFetch';
import {useSendOnce} from '@/ui/hooks/useSendOnce';
import type {LatestMeasurement} from './bodyMeasures';

/**
 * The creation time is needed to tell a record of this call from an older one with the same value.
 */
type Latest = LatestMeasurement & {CreatedOn: string};

/** The service works out the units that it is asked for. */
const isSameValue = (one: number, other: number) => Math.abs(one - other) < 0.01;

/** Saves what the user has measured. Charts would show twice what was saved twice. */
export const useAddMeasurements = () => {
  const apiFetch = useApiFetch();
  const sendOnce = useSendOnce();

  return (measurements: HealthDataRequest[]) =>
    sendOnce<unknown>(healthDataRequests.addHealthDataRequest(measurements), {
      findResult: async sentAt => {
        const response = await apiFetch(
          healthDataRequests.getHealthDataLatestRequest({measureModels: measurements}),
        );
        const latest = response.data as Latest[];
        // One missing measurement makes the whole batch count as not saved. With the tolerance of
        // 0.01, a stored 80.404 matches a sent 80.4, but 80.42 doesn't.
        const isSaved = measurements.every(({MeasureId, Value}) =>
          latest.some(
            one =>
              one.MeasureId === MeasureId &&
              isSameValue(one.Value, Value) &&
              cameOfCall(one.CreatedOn, sentAt, response),
          ),
        );
        // Undefined means that nothing was found, which leaves room for another attempt.
        return isSaved ? latest : undefined;
      },
    });
};
