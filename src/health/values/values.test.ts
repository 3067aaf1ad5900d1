import {getMeasureUnit, MeasureType, MeasureUnit, SystemOfMeasure} from '../healthCodes';
import {centimeterToFoot, footToCentimeter, inchToCentimeter} from '../unitConversions';
import {healthDataListMapper} from './healthData';
import {HealthDataPresenterFactory} from './healthDataPresenter';

const {Metric, Imperial} = SystemOfMeasure;

it.each([
  [36.6, MeasureUnit.DegreesCelsius, '36.6°C'],
  [1.005, MeasureUnit.Kilogram, '1 kg'],
  [72.4, MeasureUnit.BeatsPerMinute, '72.4 BMP'],
  [98, MeasureUnit.Percentage, '98%'],
  [2.5, MeasureUnit.Liters, '2.5'],
  [3, 99, '3'],
  [5.75, MeasureUnit.Foot, `5'9"`],
  [5.5, MeasureUnit.Foot, `5'6"`],
  [5.7414, MeasureUnit.Foot, `5'8"`],
  [5.995, MeasureUnit.Foot, `6'`],
  [0.4, MeasureUnit.Foot, '4"'],
  [0.08, MeasureUnit.Foot, '0'],
  [71, MeasureUnit.Inch, `5'11"`],
  [70.6, MeasureUnit.Inch, `5'10"`],
  [11.99, MeasureUnit.Inch, '11"'],
  [12, MeasureUnit.Inch, `1'`],
])('shows %d in unit %d as %s', (value, unit, text) => {
  expect(String(HealthDataPresenterFactory.create(value, unit))).toBe(text);
});

it('shows every height of whole inches as it was typed', () => {
  for (let inches = 48; inches < 84; inches += 1) {
    // The profile keeps heights to the millimetre.
    const typed = footToCentimeter(Math.floor(inches / 12)) + inchToCentimeter(inches % 12);
    const kept = centimeterToFoot(Math.round(typed * 10) / 10);
    const rest = inches % 12 ? `${inches % 12}"` : '';
    expect(HealthDataPresenterFactory.create(kept, MeasureUnit.Foot).value).toBe(
      `${Math.floor(inches / 12)}'${rest}`,
    );
  }
});

it.each([
  [Metric, MeasureUnit.Centimeter, 180, MeasureUnit.Centimeter, 180],
  [Metric, MeasureUnit.Meter, 1.8, MeasureUnit.Centimeter, 180],
  [Metric, MeasureUnit.DegreesFahrenheit, 98.6, MeasureUnit.DegreesCelsius, 37],
  [Metric, MeasureUnit.MilligramsPerDeciliter, 90, MeasureUnit.MillimolesPerLiter, 5],
  [Imperial, MeasureUnit.Inch, 66, MeasureUnit.Foot, 5.5],
  [Imperial, MeasureUnit.Kilogram, 100, MeasureUnit.Pound, 220.46226218],
  // Whoever has chosen no system gets the imperial one.
  [null, MeasureUnit.DegreesCelsius, 37, MeasureUnit.DegreesFahrenheit, 98.6],
  [undefined, MeasureUnit.MillimetersOfMercury, 120, MeasureUnit.MillimetersOfMercury, 120],
])('for system %s turns unit %d, %d, into unit %d, %d', (system, from, Value, unit, value) => {
  const item = {CreatedOn: '2024-03-05T08:15:00', Value, MeasureUnitId: from, MeasureId: 1};
  expect(healthDataListMapper([item], system)).toEqual([
    {createdOn: '2024-03-05T08:15:00.000Z', value: expect.closeTo(value), unit, type: 1},
  ]);
});

it('leaves out what is no measurement', () => {
  const item = {CreatedOn: '2024-03-05T08:15:00Z', Value: 1, MeasureUnitId: 3, MeasureId: 5};
  const broken = [{...item, CreatedOn: ''}, {...item, Value: null}, item];
  expect(healthDataListMapper(broken, Metric)).toHaveLength(1);
  expect(healthDataListMapper('<html>', Metric)).toEqual([]);
});

it('asks for heights in inches where they are shown in feet', () => {
  expect(getMeasureUnit(MeasureType.Height, Metric)).toBe(MeasureUnit.Centimeter);
  expect(getMeasureUnit(MeasureType.Height, undefined)).toBe(MeasureUnit.Inch);
});
