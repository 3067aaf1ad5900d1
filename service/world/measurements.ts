import type {Measurement} from './types';

const [ann, maria, olga] = [11, 13, 16];
const hour = 3_600_000;
const day = 24 * hour;
const device = 3;

/** What people of good health measure: the latest value, and how far the others are from it. */
const healthy: Record<number, [latest: number, swing: number]> = {
  1: [36.6, 0.4], // °C
  2: [118, 12], // mmHg, systolic
  3: [76, 8], // diastolic
  4: [92, 14], // milligrams of glucose a decilitre
  5: [64, 18], // beats a minute
  6: [98, 2], // percent of oxygen
  7: [80.4, 1.2], // kilogram
  8: [182.8, 0], // centimetres
  9: [56, 4], // beats a minute at rest
};

const count = (length: number) => Array.from({length}, (_, index) => index);

/** Four a day in the last week, then one every third day, back to half a year ago; latest first. */
const ages = [
  ...count(28).map(index => 2 * hour + index * 6 * hour),
  ...count(57).map(index => (8 + index * 3) * day),
];

/** A thermometer and a scale tell more than whole numbers. */
const inTenths = [1, 7, 8];

const measure = (userId: number, measureId: number, age: number, index: number): Measurement => {
  const [latest, swing] = healthy[measureId];
  const precision = inTenths.includes(measureId) ? 10 : 1;
  return {
    userId,
    measureId,
    value: Math.round((latest + swing * Math.sin(index)) * precision) / precision,
    createdOn: new Date(Date.now() - age).toISOString(),
    vendorType: device,
  };
};

export const createMeasurements = (): Measurement[] => [
  ...Object.keys(healthy).flatMap(id =>
    ages.map((age, index) => measure(ann, Number(id), age, index)),
  ),
  ...Object.keys(healthy).flatMap(id =>
    ages.slice(0, 12).map((age, index) => measure(olga, Number(id), age, index + 5)),
  ),
  measure(maria, 8, 40 * day, 0),
];

/** Ann's pulse, so many times in the last two months. */
export const withManyPulses = (measurements: Measurement[], wanted: number): Measurement[] => [
  ...measurements.filter(({userId, measureId}) => userId !== ann || measureId !== 5),
  ...count(wanted).map(index => measure(ann, 5, (index * 60 * day) / wanted, index)),
];
