import type {RequestBuilders} from '@/core/api/apiTypes';
import {HealthDeviceCategory, type HealthMeasureModel} from './healthCodes';

/** One measurement on its way to the service. */
export type HealthDataRequest = {
  /** The user's GUID at the identity server, not the number. */
  UserId: string;
  MeasureId: number;
  MeasureUnitId: number;
  Value: number;
  /** What the phone's store measured says where it comes from and when; what the user typed is of now. */
  DeviceId?: null;
  VendorType?: number;
  CreatedOn?: string;
};

type MeasureModels = {measureModels: HealthMeasureModel[]};

type History = MeasureModels & {
  /** The service's number of the measured user. */
  userId?: number;
  tenantId?: number;
  /** The session that lets the user see the values of another. */
  contentId?: number | null;
  startTime?: string;
  endTime?: string;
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
  /** When the user's latest measurement of a kind was taken, of those that came from one kind of store. */
  getLastHealthDataUpdate: ({
    vendorType,
    identityUserId,
    measureTypeId,
  }: {
    vendorType: number;
    identityUserId: string;
    measureTypeId: number;
  }) => ({
    method: 'GET',
    url: '/health-device-service/api/healthData/v2/lastHealthDataUpdate',
    params: {
      CategoryType: HealthDeviceCategory.MultiPurposeHealthDevice,
      VendorType: vendorType,
      UserGuid: identityUserId,
      MeasureTypeId: measureTypeId,
    },
  }),
  addHealthDataRequest: (data: HealthDataRequest[]) => ({
    method: 'POST',
    url: '/health-device-service/api/healthData/v2',
    data,
  }),
  getAllHealthDataHistoryRequest: ({measureModels, startTime, endTime, ...whose}: History) => ({
    method: 'GET',
    url: [
      `/health-device-service/api/healthData/v2?${stringifyMeasureModelArray('MeasureModels', measureModels)}`,
      ...(startTime ? [`StartTime=${startTime}`] : []),
      ...(endTime ? [`EndTime=${endTime}`] : []),
    ].join('&'),
    params: {TenantId: whose.tenantId, PatientId: whose.userId, ContentId: whose.contentId},
  }),
  getHealthDataLatestRequest: ({measureModels}: MeasureModels) => ({
    method: 'GET',
    url: `/health-device-service/api/healthData/v2/latest?${stringifyMeasureModelArray('measureModels', measureModels)}`,
  }),
} satisfies RequestBuilders;
