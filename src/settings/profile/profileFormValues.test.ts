/*
 * Pins how form values go back into a user's record and which values the schemas turn down. The
 * saving cases fill a form from a user, change some fields and look at the mapped record; the
 * checking cases spoil an otherwise valid form and compare the messages. Dates start as a local
 * year, month and day before they become ISO text, so the expected day doesn't depend on the time
 * zone of the machine.
 */
import type {CurrentUser} from '@/core/records/currentUser';
import {getInitialValues, type ProfileFormValues, userDataMapper} from './profileFormValues';
import {chooseValidationSchema, validationSchemaWithHealthData} from './validationSchemas';

const userWith = (fields: Partial<CurrentUser>): CurrentUser => ({
  Id: 11,
  IdentityGuid: 'guid',
  Name: 'Ann Berger',
  Email: 'ann@example.com',
  TenantId: 1,
  TenantRole: 'User',
  ...fields,
});

/**
 * The form is filled from the same user that it is mapped onto, so a field left out of the changes
 * counts as untouched. That is how a kept birthday differs from a removed one.
 */
const save = (fields: Partial<CurrentUser>, changes: Partial<ProfileFormValues>) => {
  const user = userWith(fields);
  return userDataMapper(user, {...getInitialValues(user), ...changes});
};

it.each<[string, Partial<CurrentUser>, Partial<ProfileFormValues>, object]>([
  ['names without the spaces around them', {}, {firstName: ' Ann '}, {FirstName: 'Ann'}],
  ['a missing name as missing', {}, {firstName: 'Ann'}, {LastName: null}],
  ['a kept birthday', {DateOfBirth: '04/17/1984'}, {}, {DateOfBirth: '04/17/1984'}],
  ['a birthday that it cannot read', {DateOfBirth: '1984'}, {}, {DateOfBirth: '1984'}],
  ['a removed birthday', {DateOfBirth: '04/17/1984'}, {dateOfBirth: ''}, {DateOfBirth: null}],
  [
    'a new birthday as the local day',
    {},
    {dateOfBirth: new Date(1990, 0, 2).toISOString()},
    {DateOfBirth: '01/02/1990'},
  ],
  ['metric units', {SystemOfMeasure: 1}, {systemOfMeasure: 'Metric'}, {SystemOfMeasure: 0}],
])('sends %s', (_, user, changes, sent) => {
  // Compares just the listed fields; the rest of the record may hold anything.
  expect(save(user, changes)).toMatchObject(sent);
});

it('sends no gender that nobody chose', () => {
  // The key itself has to be absent: a null under it would fail here.
  expect(save({Gender: null}, {firstName: 'Ann'})).not.toHaveProperty('Gender');
  expect(save({Gender: 3}, {firstName: 'Ann'})).toHaveProperty('Gender', 3);
});

const errorsOf = async (changes: Partial<ProfileFormValues>) => {
  const valid: Partial<ProfileFormValues> = {
    firstName: 'Ann',
    lastName: 'Berger',
    systemOfMeasure: 'Metric',
  };
  // Later spreads win: a change replaces the valid value, which replaces the null name or the
  // missing unit of an empty form. Untouched measurements stay 0, which is within their ranges.
  const values = {...getInitialValues(null), ...valid, ...changes};
  // With abortEarly left on, yup would stop at the first failure, and two wrong measurements would
  // give one message.
  return validationSchemaWithHealthData.validate(values, {abortEarly: false}).then(
    () => [],
    ({errors}) => errors,
  );
};

// The upper limits themselves pass, as 303 cm and 500 kg do, while 500.1 kg doesn't. For birthdays
// the last day of 1899 is still out and a minute from now is already out.
it.each<[Partial<ProfileFormValues>, string[]]>([
  [{}, []],
  [{firstName: ' ', lastName: null}, ['Required', 'Required']],
  [{firstName: 'A'.repeat(36)}, ['Maximum length is 35 characters']],
  [{systemOfMeasure: undefined}, ['Required']],
  [{heightCm: ''}, ['You must specify a number']],
  [{heightCm: '-1', weightKg: '500.1'}, ['Minimum value is 0 cm.', 'Maximum value is 500 kg.']],
  [{weightKg: '500', weightLbs: 1102.3, heightCm: '303'}, []],
  [{dateOfBirth: new Date(1899, 11, 31).toISOString()}, ['Date of birth is invalid']],
  [{dateOfBirth: new Date(1900, 0, 1).toISOString()}, []],
  [{dateOfBirth: new Date(Date.now() + 60_000).toISOString()}, ['Date of birth is invalid']],
])('%j: %j', async (changes, errors) => {
  expect(await errorsOf(changes)).toEqual(errors);
});

it('lets somebody who signed up by phone number go on without a name', async () => {
  const nameless = getInitialValues(null);
  // The same empty form passes or fails by the flag alone, because the health data schema insists
  // on names.
  expect(await chooseValidationSchema(nameless, false).isValid(nameless)).toBe(true);
  expect(await chooseValidationSchema(nameless, true).isValid(nameless)).toBe(false);
});
