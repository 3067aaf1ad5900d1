/*
 * Pins down the conversions between the two systems of measure and the choice of what is loaded,
 * kept or sent. The tables mix numbers with strings on purpose: a string stands for something the
 * user typed, a number for a loaded or derived value, and the code treats them differently.
 */
import {
  getCreateHealthDataModelByProfile,
  getDependentFields,
  getUntouchedMeasures,
  setUserHealthData,
} from './bodyMeasures';
import {getInitialValues, type ProfileFormValues} from './profileFormValues';

/**
 * Starts from the values of a form without a user, so that a row names only the fields that matter
 * to it.
 */
const valuesWith = (values: Partial<ProfileFormValues>): ProfileFormValues => ({
  ...getInitialValues(null),
  ...values,
});

const height = (Value: number) => ({MeasureId: 8, Value});
const weight = (Value: number) => ({MeasureId: 7, Value});

it.each([
  [0, height(182.8), {heightCm: 182.8, heightFt: 6, heightIn: 0}],
  [0, height(180), {heightCm: 180, heightFt: 5, heightIn: 11}],
  [1, height(71.6), {heightCm: 181.9, heightFt: 6, heightIn: 0}],
  [null, weight(1102.31), {weightKg: 500, weightLbs: 1102.3}],
  [0, weight(80.44), {weightKg: 80.4, weightLbs: 177.3}],
])('in system %s a loaded %j fills both systems', (system, measurement, filled) => {
  // System 0 is read as metric, while 1 and null are both read as inches and pounds. Inches are
  // rounded before they are split: 71.6 becomes 72, so 6 ft 0 in, while the centimetres come from
  // the unrounded 71.6 and give 181.9.
  expect(setUserHealthData(valuesWith({}), system, [measurement])).toEqual(valuesWith(filled));
});

it.each<[Partial<ProfileFormValues>, Partial<ProfileFormValues>]>([
  [
    {systemOfMeasure: 'Metric', heightCm: '182,8'},
    {heightFt: 6, heightIn: 0},
  ],
  [
    // Emptied before the system was changed: the hidden field must not keep "Save" from working.
    {systemOfMeasure: 'Metric', heightCm: 182.9, heightFt: 6, heightIn: ''},
    {heightFt: 6, heightIn: 0},
  ],
  [{systemOfMeasure: 'Imperial', weightKg: '', weightLbs: 176.4}, {weightKg: 80}],
  [{systemOfMeasure: 'Imperial', weightKg: '', weightLbs: '١٧٦٫٤'}, {weightKg: 80}],
  [{systemOfMeasure: 'Imperial', weightKg: '', weightLbs: '۱۷۶٫۴'}, {weightKg: 80}],
  [
    {systemOfMeasure: 'Metric', heightCm: 180.3, heightIn: '71'},
    {heightFt: 5, heightIn: 11},
  ],
  // What is no number changes nothing, least of all a weight to 0.
  [{systemOfMeasure: 'Metric', heightCm: '', heightFt: 6}, {}],
  [{systemOfMeasure: 'Imperial', weightLbs: '', weightKg: 80}, {}],
  [{systemOfMeasure: 'Metric', weightKg: '500'}, {weightLbs: 1102.3}],
  [{systemOfMeasure: 'Imperial', heightFt: '9', heightIn: 12}, {heightCm: 304.8}],
  [{systemOfMeasure: 'Imperial', heightFt: 'nine', heightIn: '1'}, {}],
  [{systemOfMeasure: 'Imperial', weightLbs: '1102.31'}, {weightKg: 500}],
  // A look at the other system must not round what was entered in this one.
  [{systemOfMeasure: 'Imperial', heightCm: '181', heightFt: 5, heightIn: 11}, {}],
  [{systemOfMeasure: 'Metric', heightCm: 182.8}, {}],
])('from %j follows %j', (typed, followers) => {
  // Lists only the fields that follow, so {} means that nothing may be written. In the row with
  // '71' inches, the value is above 12 and counts as no number; 180.3 cm is then 70.98 inches,
  // rounded to 71, or 5 ft 11 in.
  expect(getDependentFields(valuesWith(typed))).toEqual(followers);
});

it.each([
  {heightFt: '5', heightCm: 152.4},
  {heightFt: 5, heightIn: 11, heightCm: 180.3},
])('late measurements leave alone what the user has entered: %j', entered => {
  const untouched = getUntouchedMeasures(valuesWith({}), valuesWith(entered));
  // One changed height field keeps all three from being filled, while the untouched weight pair
  // stays open to the loaded values.
  expect(untouched).toEqual(['weightKg', 'weightLbs']);
});

it('only changed measurements are sent, as numbers in centimetres and kilograms', () => {
  const initial = valuesWith({heightCm: 180, weightKg: 80});
  const send = (changes: Partial<ProfileFormValues>) =>
    getCreateHealthDataModelByProfile('guid', initial, {...initial, ...changes});
  // Feet, inches and pounds are never read for sending; without a change in heightCm or weightKg
  // there is no record.
  expect(send({heightFt: '5', heightIn: '11', weightLbs: 176.4})).toEqual([]);
  expect(send({heightCm: '0'})).toEqual([]);
  // '180' differs from the initial 180 by type alone, and that is enough to send it. The height
  // comes before the weight.
  expect(send({heightCm: '180', weightKg: '80,5'})).toEqual([
    {UserId: 'guid', MeasureId: 8, MeasureUnitId: 12, Value: 180},
    {UserId: 'guid', MeasureId: 7, MeasureUnitId: 7, Value: 80.5},
  ]);
});
