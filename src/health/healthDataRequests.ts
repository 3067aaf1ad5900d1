import type {RequestBuilders} from '@/core/api/apiTypes';
import type {HealthMeasureModel} from './healthCodes';

/** One measurement on its way to the service. */
export type HealthDataRequest = {
  /** The user's GUID at the identity server, not the number. */
  UserId: string;
  MeasureId: number;
  MeasureUnitId: number;
  Value: number;
};

/** The service reads the brackets as they stand, so the text is part of the path. */
const stringifyMeasureModelArray = (prefix: string, models: HealthMeasureModel[]) =>
  models
    .map(({MeasureId, MeasureUnitId}, index) => {
      const key = `${prefix}[${index}]`;
      return `${key}.MeasureId=${MeasureId}&${key}.MeasureUnitId=${MeasureUnitId}`;
    })
    .join('&');

export const healthDataRequests = {
  addHealthDataRequest: (data: HealthDataRequest[]) => ({
    method: 'POST',
    url: '/health-device-service/api/healthData/v2',
    data,
  }),
  getHealthDataLatestRequest: ({measureModels}: {measureModels: HealthMeasureModel[]}) => ({
    method: 'GET',
    url: `/health-device-service/api/healthData/v2/latest?${stringifyMeasureModelArray('measureModels', measureModels)}`,
  }),
} satisfies RequestBuilders;
