import {MeasureUnit} from '../healthCodes';
import {footInchRatio} from '../unitConversions';

/** What a measurement reads like: its value and unit apart, and both together as its text. */
export type HealthDataPresenter = {value: string; unit: string; toString(): string};

const unitTexts: Partial<Record<number, string>> = {
  [MeasureUnit.MillimetersOfMercury]: ' mmHg',
  [MeasureUnit.MillimolesPerLiter]: ' mmol/L',
  [MeasureUnit.MilligramsPerDeciliter]: ' mg/dL',
  [MeasureUnit.Meter]: ' m',
  [MeasureUnit.Centimeter]: ' cm',
  [MeasureUnit.Percentage]: '%',
  [MeasureUnit.BeatsPerMinute]: ' BMP',
  [MeasureUnit.DegreesFahrenheit]: '°F',
  [MeasureUnit.DegreesCelsius]: '°C',
  [MeasureUnit.Kilogram]: ' kg',
  [MeasureUnit.Pound]: ' lb',
};

const getRoundedValue = (value: number) => Math.round(value * 100) / 100;

/** In inches: a height is kept to the millimetre, which takes up to half of one away. */
const LOST_BY_ROUNDING = 0.02;

/**
 * Inches are cut, not rounded. But who has typed 5 feet and 4 inches must not read 3: neither the
 * hundredths of a foot nor the millimetres of the kept height may take a whole inch away.
 */
const footToWholeInches = (feet: number) =>
  Math.max(
    Math.floor(getRoundedValue(feet) * footInchRatio),
    Math.floor(feet * footInchRatio + LOST_BY_ROUNDING),
  );

const getFootAndInchString = (wholeInches: number) => {
  const feet = Math.floor(wholeInches / footInchRatio);
  const inches = wholeInches % footInchRatio;
  return `${feet ? `${feet}'` : ''}${inches ? `${inches}"` : ''}` || '0';
};

const getValueText = (value: number, unit: number) => {
  switch (unit) {
    case MeasureUnit.Foot:
      return getFootAndInchString(footToWholeInches(value));
    case MeasureUnit.Inch:
      return getFootAndInchString(Math.floor(getRoundedValue(value)));
    default:
      return String(getRoundedValue(value));
  }
};

export const HealthDataPresenterFactory = {
  create: (value: number, unit: number): HealthDataPresenter => {
    const texts = {value: getValueText(value, unit), unit: unitTexts[unit] ?? ''};
    return {...texts, toString: () => texts.value + texts.unit};
  },
};
