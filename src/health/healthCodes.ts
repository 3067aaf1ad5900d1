/** Codes of the health-device service, and of the user's record where that speaks of the body. */
export const SystemOfMeasure = {Metric: 0, Imperial: 1} as const;

export const Gender = {Male: 1, Female: 2, Other: 3} as const;

export const MeasureType = {
  Temperature: 1,
  BloodPressureSystolic: 2,
  BloodPressureDiastolic: 3,
  GlucoseLevel: 4,
  Pulse: 5,
  OxygenSaturation: 6,
  Weight: 7,
  Height: 8,
  RestingPulse: 9,
  PerfusionIndex: 10,
  PeakExpiratoryFlow: 11,
  ForcedExpiratoryVolume: 12,
} as const;

export const MeasureUnit = {
  DegreesCelsius: 1,
  DegreesFahrenheit: 2,
  BeatsPerMinute: 3,
  MillimetersOfMercury: 4,
  Percentage: 5,
  MillimolesPerLiter: 6,
  Kilogram: 7,
  Pound: 8,
  Foot: 9,
  Inch: 10,
  Meter: 11,
  Centimeter: 12,
  MilligramsPerDeciliter: 13,
  LitersPerMinute: 14,
  Liters: 15,
} as const;

/** A measure, and the unit in which the service is to give its values. */
export type HealthMeasureModel = {MeasureId: number; MeasureUnitId: number};

export const metricBodyMeasureModels: HealthMeasureModel[] = [
  {MeasureId: MeasureType.Height, MeasureUnitId: MeasureUnit.Centimeter},
  {MeasureId: MeasureType.Weight, MeasureUnitId: MeasureUnit.Kilogram},
];

export const imperialBodyMeasureModels: HealthMeasureModel[] = [
  {MeasureId: MeasureType.Height, MeasureUnitId: MeasureUnit.Inch},
  {MeasureId: MeasureType.Weight, MeasureUnitId: MeasureUnit.Pound},
];
