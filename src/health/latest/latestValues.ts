/*
 * Turns a flat list of measurements into a fixed set of rows, each with a text, a day and the
 * parameters of its chart. A row of one measure takes the newest record of its type, a row of two
 * the newest pair taken together. The number and order of the rows stay the same whatever was
 * measured.
 */
import {createTimeWriter, readTime} from '@/core/helpers/dates';
import {getMeasureUnit, MeasureType, type UserSystemOfMeasure} from '../healthCodes';
import type {HealthData} from '../values/healthData';
import {HealthDataPresenterFactory} from '../values/healthDataPresenter';

/** What a chart shows: one measure, or two that belong together. */
export type ChartParams = {
  title: string;
  /** In which the service is asked for it. */
  unit: number;
  healthDataType: number;
  healthDataName?: string;
  extraHealthDataType?: number;
  extraHealthDataName?: string;
};

type Row = Omit<ChartParams, 'unit'> & {name: string};

/**
 * The name becomes the key of a row on the screen, so no two may be equal.
 */
const rows: Row[] = [
  {name: 'Blood Glucose', title: 'Glucose Level', healthDataType: MeasureType.GlucoseLevel},
  {
    name: 'Oxygen Saturation',
    title: 'Oxygen Saturation',
    healthDataType: MeasureType.OxygenSaturation,
  },
  {
    name: 'Blood Pressure',
    title: 'Blood Pressure',
    healthDataType: MeasureType.BloodPressureSystolic,
    healthDataName: 'Systolic',
    extraHealthDataType: MeasureType.BloodPressureDiastolic,
    extraHealthDataName: 'Diastolic',
  },
  {name: 'Body Temperature', title: 'Body Temperature', healthDataType: MeasureType.Temperature},
  {name: 'Heart Rate', title: 'Heart Rate', healthDataType: MeasureType.Pulse},
  {
    name: 'Resting Heart Rate',
    title: 'Resting Heart Rate',
    healthDataType: MeasureType.RestingPulse,
  },
  {name: 'Height', title: 'Height', healthDataType: MeasureType.Height},
  {name: 'Weight', title: 'Weight', healthDataType: MeasureType.Weight},
];

export type LatestValue = {name: string; value: string; date: string; chart: ChartParams};

/** Two values of one reading can be some moments apart, two readings hardly so. */
const LONGEST_READING = 60_000;

const writeDay = createTimeWriter('MMM do');
const present = ({value, unit}: HealthData) => HealthDataPresenterFactory.create(value, unit);

/**
 * Compares the times as text, which follows real time only while all are written in one format and
 * zone. Of equal times the first met wins, since only a later one replaces it.
 */
const findLatest = (records: HealthData[], measure: number) =>
  records.reduce<HealthData | undefined>(
    (latest, record) =>
      record.type === measure && record.createdOn > (latest?.createdOn ?? '') ? record : latest,
    undefined,
  );

/** The latest value, and with it what was measured in the same reading. */
const findLatestPair = (records: HealthData[], measure: number, extraMeasure: number) => {
  const extras = records.filter(({type}) => type === extraMeasure);
  const distance = (a: HealthData, b: HealthData) =>
    Math.abs(readTime(a.createdOn) - readTime(b.createdOn));
  // Newest first, so that the loop can stop at the first whole reading. The filter has made a new
  // array, so the sort leaves the caller's records in their order.
  const mains = records
    .filter(({type}) => type === measure)
    .sort((a, b) => b.createdOn.localeCompare(a.createdOn));
  // A main value without a partner is passed over: with 150 alone on the 5th, and 120 and 80
  // together on the 4th, the result is 120 and 80.
  for (const main of mains) {
    // Strictly under a minute: values 59 seconds apart can pair, values 60 seconds apart cannot.
    const [nearest] = extras
      .filter(extra => distance(main, extra) < LONGEST_READING)
      .sort((a, b) => distance(main, a) - distance(main, b));
    if (nearest) {
      return {main, extra: nearest};
    }
  }
  return undefined;
};

const describe = (records: HealthData[], {healthDataType, extraHealthDataType}: Row) => {
  const latest = findLatest(records, healthDataType);
  const pair = extraHealthDataType && findLatestPair(records, healthDataType, extraHealthDataType);
  const isWhole = latest && !extraHealthDataType;
  if (pair) {
    // The first number goes without its unit and the second is written whole: 120 and 80 give
    // "120/80 mmHg".
    const value = `${present(pair.main).value}/${present(pair.extra)}`;
    return {value, date: writeDay(pair.main.createdOn)};
  }
  // A row of two measures that found no pair says "No Data", even when one of them was measured.
  return {value: isWhole ? String(present(latest)) : 'No Data', date: writeDay(latest?.createdOn)};
};

/** The rows of the list. Without records nothing is known yet: that isn't the same as no data. */
export const getLatestValues = (
  records: HealthData[] | undefined,
  system: UserSystemOfMeasure,
): LatestValue[] =>
  rows.map(row => {
    const {name, ...chart} = row;
    return {
      name,
      ...(records ? describe(records, row) : {value: '', date: ''}),
      chart: {...chart, unit: getMeasureUnit(row.healthDataType, system)},
    };
  });
