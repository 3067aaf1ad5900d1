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

/** Where a measurement comes from. Android's store has changed, its number hasn't. */
export const VendorType = {GoogleFit: 1, HealthKit: 2, Tenovi: 3, Life365: 4} as const;

export const HealthDeviceCategory = {
  MultiPurposeHealthDevice: 1,
  Thermometer: 2,
  PressureMonitor: 3,
  SugarMonitor: 4,
  Pulsemeter: 5,
  PulseOximeter: 6,
  Scale: 7,
  Stadiometer: 8,
  PeakFlowMeter: 9,
  Spirometer: 10,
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

const sameInBothSystems: HealthMeasureModel[] = [
  {MeasureId: MeasureType.BloodPressureDiastolic, MeasureUnitId: MeasureUnit.MillimetersOfMercury},
  {MeasureId: MeasureType.BloodPressureSystolic, MeasureUnitId: MeasureUnit.MillimetersOfMercury},
  {MeasureId: MeasureType.OxygenSaturation, MeasureUnitId: MeasureUnit.Percentage},
  {MeasureId: MeasureType.Pulse, MeasureUnitId: MeasureUnit.BeatsPerMinute},
  {MeasureId: MeasureType.RestingPulse, MeasureUnitId: MeasureUnit.BeatsPerMinute},
];

const allMetricHealthDataMeasureModels: HealthMeasureModel[] = [
  ...sameInBothSystems,
  ...metricBodyMeasureModels,
  {MeasureId: MeasureType.GlucoseLevel, MeasureUnitId: MeasureUnit.MillimolesPerLiter},
  {MeasureId: MeasureType.Temperature, MeasureUnitId: MeasureUnit.DegreesCelsius},
];

const allImperialHealthDataMeasureModels: HealthMeasureModel[] = [
  ...sameInBothSystems,
  ...imperialBodyMeasureModels,
  {MeasureId: MeasureType.GlucoseLevel, MeasureUnitId: MeasureUnit.MilligramsPerDeciliter},
  {MeasureId: MeasureType.Temperature, MeasureUnitId: MeasureUnit.DegreesFahrenheit},
];

/** Of the user's record. Whoever has chosen no system gets the imperial one. */
export type UserSystemOfMeasure = number | null | undefined;

export const getAllMeasureModels = (system: UserSystemOfMeasure) =>
  system === SystemOfMeasure.Metric
    ? allMetricHealthDataMeasureModels
    : allImperialHealthDataMeasureModels;

/** The unit in which the service is asked for a measure. */
export const getMeasureUnit = (measure: number, system: UserSystemOfMeasure) =>
  getAllMeasureModels(system).find(({MeasureId}) => MeasureId === measure)?.MeasureUnitId ?? 0;
