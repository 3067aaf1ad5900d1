import {MeasureUnit, SystemOfMeasure, type UserSystemOfMeasure} from '../healthCodes';
import {
  celsiusToFahrenheit,
  centimeterToFoot,
  fahrenheitToCelsius,
  footToCentimeter,
  glucoseMgdlToMmoll,
  glucoseMmollToMgdl,
  inchToCentimeter,
  inchToFoot,
  kilogramToPound,
  meterToCentimeter,
  meterToFoot,
  poundToKilogram,
} from '../unitConversions';

type Measured = {value: number; unit: number};
type Conversion = {to: number; convert: (value: number) => number};

const metric: Partial<Record<number, Conversion>> = {
  [MeasureUnit.MilligramsPerDeciliter]: {
    to: MeasureUnit.MillimolesPerLiter,
    convert: glucoseMgdlToMmoll,
  },
  [MeasureUnit.Foot]: {to: MeasureUnit.Centimeter, convert: footToCentimeter},
  [MeasureUnit.Inch]: {to: MeasureUnit.Centimeter, convert: inchToCentimeter},
  [MeasureUnit.Meter]: {to: MeasureUnit.Centimeter, convert: meterToCentimeter},
  [MeasureUnit.DegreesFahrenheit]: {to: MeasureUnit.DegreesCelsius, convert: fahrenheitToCelsius},
  [MeasureUnit.Pound]: {to: MeasureUnit.Kilogram, convert: poundToKilogram},
};

/** Lengths are shown in feet and inches, also those that the service gives in inches. */
const imperial: Partial<Record<number, Conversion>> = {
  [MeasureUnit.MillimolesPerLiter]: {
    to: MeasureUnit.MilligramsPerDeciliter,
    convert: glucoseMmollToMgdl,
  },
  [MeasureUnit.Meter]: {to: MeasureUnit.Foot, convert: meterToFoot},
  [MeasureUnit.Centimeter]: {to: MeasureUnit.Foot, convert: centimeterToFoot},
  [MeasureUnit.Inch]: {to: MeasureUnit.Foot, convert: inchToFoot},
  [MeasureUnit.DegreesCelsius]: {to: MeasureUnit.DegreesFahrenheit, convert: celsiusToFahrenheit},
  [MeasureUnit.Kilogram]: {to: MeasureUnit.Pound, convert: kilogramToPound},
};

/** Brings a value into the user's system. One whose unit belongs to both, or to none, stays as it is. */
export const healthDataConverter = <Record extends Measured>(
  record: Record,
  system: UserSystemOfMeasure,
): Record => {
  const conversion = (system === SystemOfMeasure.Metric ? metric : imperial)[record.unit];
  return conversion
    ? {...record, unit: conversion.to, value: conversion.convert(record.value)}
    : record;
};
