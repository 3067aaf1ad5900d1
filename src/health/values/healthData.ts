import {readMoment} from '@/core/helpers/dates';
import type {UserSystemOfMeasure} from '../healthCodes';
import {healthDataConverter} from './healthDataConverter';

/** One measurement. */
export type HealthData = {
  /** When it was taken: ISO 8601 in UTC, with milliseconds. */
  createdOn: string;
  value: number;
  unit: number;
  type: number;
};

/** One measurement as the service tells it. */
export type HealthDataItem = {
  /** Without a zone it is UTC. */
  CreatedOn: string;
  Value: number;
  MeasureUnitId: number;
  MeasureId: number;
};

/** The measurements in the user's system. What is none, or has no time, is left out. */
export const healthDataListMapper = (items: unknown, system: UserSystemOfMeasure): HealthData[] =>
  (Array.isArray(items) ? (items as HealthDataItem[]) : []).flatMap(item => {
    const createdOn = readMoment(item.CreatedOn)?.toISOString();
    return createdOn && Number.isFinite(item.Value)
      ? healthDataConverter(
          {createdOn, value: item.Value, unit: item.MeasureUnitId, type: item.MeasureId},
          system,
        )
      : [];
  });
