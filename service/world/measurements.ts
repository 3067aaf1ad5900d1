import type {Measurement} from './types';

const kind = {weight: 7, height: 8};

/** Kept in centimetres and kilograms. */
export const createMeasurements = (): Measurement[] => [
  {userId: 11, measureId: kind.height, value: 182.8, createdOn: '2026-09-01T08:00:00.000Z'},
  {userId: 11, measureId: kind.weight, value: 80.4, createdOn: '2026-09-01T08:00:00.000Z'},
];
