import {MeasureType, MeasureUnit, SystemOfMeasure} from '@/health/healthCodes';
import type {HealthDataRequest} from '@/health/healthDataRequests';
import {
  centimeterToInch,
  footInchRatio,
  footPlusInchToFoot,
  footToCentimeter,
  inchToCentimeter,
  kilogramToPound,
  poundToKilogram,
} from '@/health/unitConversions';
import type {Measure, ProfileFormValues} from './profileFormValues';

/** Phones offer the decimal sign of the user's country. Empty and other texts are no number. */
export const readNumber = (value: Measure): number => {
  const text = String(value).trim().replace(',', '.');
  return text === '' ? Number.NaN : Number(text);
};

const round1 = (value: number) => Math.round(value * 10) / 10;

/** Rounded before it is split, or 182.8 cm would be 5 feet and 12 inches. */
const inFeet = (inches: number) => {
  const whole = Math.round(inches);
  return {heightFt: footPlusInchToFoot(whole), heightIn: whole % footInchRatio};
};

const isTyped = (value: Measure) => typeof value === 'string';

/** What follows from the fields that the user has typed into, in the system in which they did. */
export const getDependentFields = (values: ProfileFormValues): Partial<ProfileFormValues> => {
  const {systemOfMeasure, heightCm, heightFt, heightIn, weightKg, weightLbs} = values;
  // A field that holds no number has an error of its own; its followers need none.
  const read = (value: Measure) => readNumber(value) || 0;
  switch (systemOfMeasure) {
    case 'Metric':
      return {
        ...(isTyped(heightCm) && inFeet(centimeterToInch(read(heightCm)))),
        ...(isTyped(weightKg) && {weightLbs: round1(kilogramToPound(read(weightKg)))}),
      };
    case 'Imperial':
      return {
        ...((isTyped(heightFt) || isTyped(heightIn)) && {
          heightCm: round1(footToCentimeter(read(heightFt)) + inchToCentimeter(read(heightIn))),
        }),
        ...(isTyped(weightLbs) && {weightKg: round1(poundToKilogram(read(weightLbs)))}),
      };
    default:
      return {};
  }
};

export type LatestMeasurement = {MeasureId: number; Value: number};

/** The values with the latest measurements, which come in the units of the user's system. */
export const setUserHealthData = (
  values: ProfileFormValues,
  systemOfMeasure: number | null | undefined,
  latest: LatestMeasurement[],
): ProfileFormValues => {
  const find = (measure: number) => latest.find(({MeasureId}) => MeasureId === measure)?.Value;
  const height = find(MeasureType.Height);
  const weight = find(MeasureType.Weight);
  const isMetric = systemOfMeasure === SystemOfMeasure.Metric;
  return {
    ...values,
    ...(height !== undefined && {
      heightCm: round1(isMetric ? height : inchToCentimeter(height)),
      ...inFeet(isMetric ? centimeterToInch(height) : height),
    }),
    ...(weight !== undefined && {
      weightKg: round1(isMetric ? weight : poundToKilogram(weight)),
      weightLbs: round1(isMetric ? kilogramToPound(weight) : weight),
    }),
  };
};

const groups = [
  ['heightCm', 'heightFt', 'heightIn'],
  ['weightKg', 'weightLbs'],
] as const;

/** The measure fields that loaded measurements may fill: one typed field keeps its whole group. */
export const getUntouchedMeasures = (values: ProfileFormValues) =>
  groups.filter(group => !group.some(field => isTyped(values[field]))).flat();

/** What has to be sent: in centimetres and kilograms, whatever the user's system is. */
export const getCreateHealthDataModelByProfile = (
  userId: string,
  initial: ProfileFormValues,
  submitted: ProfileFormValues,
): HealthDataRequest[] => {
  const records: HealthDataRequest[] = [];
  const add = (field: 'heightCm' | 'weightKg', MeasureId: number, MeasureUnitId: number) => {
    // The same number typed anew is a new measurement.
    if (submitted[field] !== initial[field]) {
      const Value = readNumber(submitted[field]);
      records.push({UserId: userId, MeasureId, MeasureUnitId, Value});
    }
  };
  add('heightCm', MeasureType.Height, MeasureUnit.Centimeter);
  add('weightKg', MeasureType.Weight, MeasureUnit.Kilogram);
  return records;
};
