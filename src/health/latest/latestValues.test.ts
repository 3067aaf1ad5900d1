/*
 * Checks two rules through the finished rows: blood pressure joins the two values of one reading,
 * and a single measure takes its newest record. The rows are found by their index, so a row added
 * before them shifts what these tests look at.
 */
import {MeasureType, MeasureUnit, SystemOfMeasure} from '../healthCodes';
import {getLatestValues} from './latestValues';

const {BloodPressureSystolic: upper, BloodPressureDiastolic: lower, Pulse} = MeasureType;

/**
 * The time begins with the last digit of the day: '5T10:00' gives 2026-03-05T10:00:00.000Z.
 */
const at = (type: number, time: string, value: number) => ({
  type,
  value,
  unit: type === Pulse ? MeasureUnit.BeatsPerMinute : MeasureUnit.MillimetersOfMercury,
  createdOn: `2026-03-0${time}:00.000Z`,
});

it.each([
  ['of one reading', [at(upper, '5T10:00', 120), at(lower, '5T10:00', 80)], '120/80 mmHg'],
  [
    'never of two',
    [at(upper, '4T10:00', 120), at(lower, '4T10:00', 80), at(upper, '5T10:00', 150)],
    '120/80 mmHg',
  ],
  [
    'of the latest, whatever the order',
    [
      at(lower, '5T10:00', 90),
      at(upper, '5T10:00', 140),
      at(upper, '4T10:00', 120),
      at(lower, '4T10:00', 80),
    ],
    '140/90 mmHg',
  ],
  ['whole or not at all', [at(upper, '5T10:00', 120)], 'No Data'],
])('blood pressure is %s', (_, records, text) => {
  const pressure = getLatestValues(records, SystemOfMeasure.Metric)[2];
  expect(pressure).toMatchObject({name: 'Blood Pressure', value: text});
});

it('the newest by time is the latest, and nothing is said before anything is known', () => {
  // The newest comes first, so code that took the last record would give 90 and fail.
  const records = [at(Pulse, '5T10:00', 61), at(Pulse, '3T10:00', 90)];
  const pulse = (known?: typeof records) => getLatestValues(known, SystemOfMeasure.Metric)[4];
  expect(pulse(records)).toMatchObject({value: '61 BMP', date: 'Mar 5th'});
  expect(pulse([]).value).toBe('No Data');
  expect(pulse(undefined).value).toBe('');
});
