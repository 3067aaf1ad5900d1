import {roleIn} from '../../../world/sessionAccess';
import {sessionPermissions} from '../../../world/sessionRoles';
import type {Measurement} from '../../../world/types';
import {fromUnit, toUnit} from '../../../world/units';
import type {Area, TenantCall} from '../../calls';
import {Refusal} from '../../refusal';

type MeasureModel = {MeasureId: number; MeasureUnitId: number};
type SentMeasurement = MeasureModel & {
  UserId: string;
  VendorType?: number;
  Value: unknown;
  CreatedOn?: string;
};

const path = '/health-device-service/api/healthData/v2';
const seeHealthData = 29;

/** Reads `measureModels[0].MeasureId=8&measureModels[0].MeasureUnitId=12` and so on. */
const measureModels = (query: Record<string, unknown>) => {
  const models: Partial<MeasureModel>[] = [];
  for (const [key, value] of Object.entries(query)) {
    const [, index, field] =
      /^measureModels\[(\d{1,2})\]\.(MeasureId|MeasureUnitId)$/i.exec(key) ?? [];
    if (index) {
      models[Number(index)] = {...models[Number(index)], [field]: Number(value)};
    }
  }
  return models.filter(Boolean) as MeasureModel[];
};

const byTime = (a: Measurement, b: Measurement) => a.createdOn.localeCompare(b.createdOn);

const answer = ({measureId, value, createdOn}: Measurement, models: MeasureModel[]) => {
  const unit = models.find(({MeasureId}) => MeasureId === measureId)?.MeasureUnitId ?? 0;
  return {
    MeasureId: measureId,
    MeasureUnitId: unit,
    Value: toUnit(value, unit),
    CreatedOn: createdOn,
  };
};

const checkOwn = ({account}: TenantCall, guid: unknown) => {
  if (guid !== account.guid) {
    throw new Refusal(403, 'These are the measurements of somebody else.');
  }
};

/** Own values always; those of others in a session that lets the caller see them. */
const findPatient = ({world, account, tenant, query}: TenantCall) => {
  const patientId = Number(query.PatientId ?? account.id);
  const session = world.sessions.find(
    ({id, tenantId}) => id === Number(query.ContentId) && tenantId === tenant.id,
  );
  const role = session && roleIn(world, session, account.id);
  const isShared =
    session &&
    role !== undefined &&
    sessionPermissions(role).includes(seeHealthData) &&
    roleIn(world, session, patientId) !== undefined;
  if (
    Number(query.TenantId ?? tenant.id) !== tenant.id ||
    (patientId !== account.id && !isShared)
  ) {
    throw new Refusal(403, 'You may not see these measurements.');
  }
  return patientId;
};

export const measurementCalls: Area = ({tenant}) => {
  tenant.get(`${path}/lastHealthDataUpdate`, call => {
    const {account, world, query} = call;
    checkOwn(call, query.UserGuid);
    const newest = world.measurements
      .filter(
        ({userId, measureId, vendorType}) =>
          userId === account.id &&
          measureId === Number(query.MeasureTypeId) &&
          vendorType === Number(query.VendorType),
      )
      .sort(byTime)
      .at(-1);
    return newest?.createdOn ?? null;
  });

  tenant.get(`${path}/latest`, ({account, world, query}) => {
    const models = measureModels(query);
    return models.flatMap(({MeasureId}) => {
      const latest = world.measurements
        .filter(({userId, measureId}) => userId === account.id && measureId === MeasureId)
        .sort(byTime)
        .at(-1);
      return latest ? answer(latest, models) : [];
    });
  });

  tenant.get(path, call => {
    const {world, query} = call;
    const patientId = findPatient(call);
    const models = measureModels(query);
    const [start, end] = [query.StartTime, query.EndTime].map(time => time && String(time));
    return world.measurements
      .filter(
        ({userId, measureId, createdOn}) =>
          userId === patientId &&
          models.some(({MeasureId}) => MeasureId === measureId) &&
          createdOn >= (start || '') &&
          (!end || createdOn <= end),
      )
      .sort(byTime)
      .map(measurement => answer(measurement, models));
  });

  tenant.post(path, call => {
    const {account, world, body} = call;
    const sent = (body as SentMeasurement[]).map((one): Measurement => {
      checkOwn(call, one.UserId);
      return {
        userId: account.id,
        measureId: one.MeasureId,
        value: fromUnit(Number(one.Value), one.MeasureUnitId),
        createdOn: one.CreatedOn ?? new Date().toISOString(),
        vendorType: one.VendorType ?? null,
      };
    });
    if (sent.some(({value}) => !Number.isFinite(value))) {
      throw new Refusal(400, 'This is no measurement.');
    }
    world.measurements.push(...sent);
  });
};
