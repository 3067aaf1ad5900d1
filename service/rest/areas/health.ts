import {fromUnit, toUnit} from '../../world/units';
import type {Area} from '../calls';
import {Refusal} from '../refusal';

type MeasureModel = {MeasureId: number; MeasureUnitId: number};
type SentMeasurement = MeasureModel & {Value: unknown; CreatedOn?: string};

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

export const healthCalls: Area = ({tenant}) => {
  tenant.get('/health-device-service/api/healthData/v2/latest', ({account, world, query}) =>
    measureModels(query).flatMap(({MeasureId, MeasureUnitId}) => {
      const latest = world.measurements.findLast(
        ({userId, measureId}) => userId === account.id && measureId === MeasureId,
      );
      return latest
        ? {
            MeasureId,
            MeasureUnitId,
            Value: toUnit(latest.value, MeasureUnitId),
            CreatedOn: latest.createdOn,
          }
        : [];
    }),
  );

  tenant.post('/health-device-service/api/healthData/v2', ({account, world, body}) => {
    const sent = (body as SentMeasurement[]).map(one => ({
      userId: account.id,
      measureId: one.MeasureId,
      value: fromUnit(Number(one.Value), one.MeasureUnitId),
      createdOn: one.CreatedOn ?? new Date().toISOString(),
    }));
    if (sent.some(({value}) => !Number.isFinite(value))) {
      throw new Refusal(400, 'This is no measurement.');
    }
    world.measurements.push(...sent);
  });
};
