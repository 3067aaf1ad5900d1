import {withLatinDigits} from '@/core/helpers/texts';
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

/** Phones offer the digits and the decimal sign of the user's country. Empty and other texts are no number. */
export const readNumber = (value: Measure): number => {
  const text = withLatinDigits(String(value)).trim().replace(',', '.');
  return text === '' ? Number.NaN : Number(text);
};

const round1 = (value: number) => Math.round(value * 10) / 10;

/** Rounded before it is split, or 182.8 cm would be 5 feet and 12 inches. */
const inFeet = (inches: number) => {
  const whole = Math.round(inches);
  return {heightFt: footPlusInchToFoot(whole), heightIn: whole % footInchRatio};
};

const isTyped = (value: Measure) => typeof value === 'string';
const isNumber = (value: Measure) => !Number.isNaN(readNumber(value));

/**
 * Whether a length or weight in one system follows from that in the other: when the user has typed
 * there, or has left no number here before the system was changed. What is no number is followed by
 * nothing.
 */
const follows = (leaders: Measure[], followers: Measure[]) =>
  leaders.every(isNumber) && (leaders.some(isTyped) || !followers.every(isNumber));

/** What follows from the fields of the system that shows. */
export const getDependentFields = (values: ProfileFormValues): Partial<ProfileFormValues> => {
  const {systemOfMeasure, heightCm, heightFt, heightIn, weightKg, weightLbs} = values;
  switch (systemOfMeasure) {
    case 'Metric': {
      // A whole height typed as inches: hidden, it would keep "Save" from working without a word.
      const inches = readNumber(heightIn) > footInchRatio ? Number.NaN : heightIn;
      return {
        ...(follows([heightCm], [heightFt, inches]) &&
          inFeet(centimeterToInch(readNumber(heightCm)))),
        ...(follows([weightKg], [weightLbs]) && {
          weightLbs: round1(kilogramToPound(readNumber(weightKg))),
        }),
      };
    }
    case 'Imperial':
      return {
        ...(follows([heightFt, heightIn], [heightCm]) && {
          heightCm: round1(
            footToCentimeter(readNumber(heightFt)) + inchToCentimeter(readNumber(heightIn)),
          ),
        }),
        ...(follows([weightLbs], [weightKg]) && {
          weightKg: round1(poundToKilogram(readNumber(weightLbs))),
        }),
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

export const measureFields = groups.flat();

/** The measure fields that loaded measurements may fill: one changed field keeps its whole group. */
export const getUntouchedMeasures = (initial: ProfileFormValues, values: ProfileFormValues) =>
  groups.filter(group => group.every(field => values[field] === initial[field])).flat();

/** What has to be sent: in centimetres and kilograms, whatever the user's system is. */
export const getCreateHealthDataModelByProfile = (
  userId: string,
  initial: ProfileFormValues,
  submitted: ProfileFormValues,
): HealthDataRequest[] => {
  const records: HealthDataRequest[] = [];
  const add = (field: 'heightCm' | 'weightKg', MeasureId: number, MeasureUnitId: number) => {
    const Value = readNumber(submitted[field]);
    // The same number typed anew is a new measurement. Nobody weighs nothing: who types 0 takes back
    // what was typed by mistake.
    if (submitted[field] !== initial[field] && Value > 0) {
      records.push({UserId: userId, MeasureId, MeasureUnitId, Value});
    }
  };
  add('heightCm', MeasureType.Height, MeasureUnit.Centimeter);
  add('weightKg', MeasureType.Weight, MeasureUnit.Kilogram);
  return records;
};
