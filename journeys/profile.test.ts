/*
 * Edits a user's profile and checks what is kept, converted, refused or left alone. The journeys
 * open the form, fill fields and compare their values, often saving and opening it again to see
 * what has really been stored. Height and weight have fields in two systems of measure, and the
 * expected numbers follow from converting between them. Names and measurements go to different
 * addresses, so one can be refused or late while the other succeeds.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const measurements = '/health-device-service/api/healthData/v2';
const latestMeasurements = `${measurements}/latest`;

/**
 * Waits for a field, because a form that isn't there yet can't be filled or compared.
 */
const openProfile = async (phone: Phone) => {
  await phone.press('Profile');
  await phone.press('Profile details');
  await phone.field('First Name').waitFor();
};

const choose = async (phone: Phone, field: string, choice: string) => {
  // Matches only the beginning of the name, as a chosen value may follow the label.
  await phone.page.getByRole('combobox', {name: new RegExp(`^${field}`)}).click();
  await phone.press(choice);
};

/**
 * A successful save ends outside the form, so callers use openProfile again before they look at
 * its fields.
 */
const save = async (phone: Phone) => {
  await phone.press('Save');
  await phone.sees('Account details changed successfully');
  await phone.press('OK');
  await phone.sees('Profile details');
};

/**
 * Polls the fields one after another, since values may arrive late or be converted first. The
 * comparison is of texts: "6" would not match "6.0".
 */
const holds = async (phone: Phone, values: Record<string, string>) => {
  for (const [name, value] of Object.entries(values)) {
    await until(
      () => phone.field(name).inputValue(),
      present => present === value,
    );
  }
};

journey('a changed profile is there after the next start, in both systems', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Lakeside Remote Care');
  await openProfile(phone);
  await holds(phone, {'Height cm.': '182.8', 'Weight kg.': '80.4'});
  await phone.takePicture('profile-metric');

  await choose(phone, 'System of measure', 'Imperial');
  // 182.8 cm are 71.97 inches, rounded to 72 and so shown as 6 ft 0 in, not 5 ft 12 in. 80.4 kg
  // are 177.25 lbs, shown as 177.3.
  await holds(phone, {'Height ft.': '6', 'Height in.': '0', 'Weight lbs.': '177.3'});
  // The blanks around the name are there on purpose: after saving it reads "Anna".
  await phone.fill('First Name', '  Anna ');
  await phone.fill('Height in.', '1');
  await phone.takePicture('profile-imperial');
  await save(phone);

  await phone.page.reload();
  await phone.sees('Anna Berger!');
  await phone.page.goto('/');
  await openProfile(phone);
  await holds(phone, {'First Name': 'Anna', 'Height ft.': '6', 'Height in.': '1'});
  await choose(phone, 'System of measure', 'Metric');
  // 6 ft 1 in are 73 inches, and 73 times 2.54 gives 185.42, shown as 185.4.
  await holds(phone, {'Height cm.': '185.4'});
  await phone.fill('Weight kg.', '81.5');
  await save(phone);
  await openProfile(phone);
  await holds(phone, {'Height cm.': '185.4', 'Weight kg.': '81.5'});
});

journey('a rule that fails on a hidden field is shown beside the visible one', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Lakeside Remote Care');
  await openProfile(phone);
  await choose(phone, 'System of measure', 'Imperial');
  await phone.fill('Height ft.', '9');
  // 9 ft 12 in are 120 inches or 304.8 cm, over the limit of 303, which belongs to the hidden
  // metric field. With 11 inches it is 302.26 cm and passes.
  await phone.fill('Height in.', '12');
  await phone.press('Save');
  await phone.sees('Maximum value is 303 cm.');
  await phone.takePicture('profile-hidden-rule');
  await phone.fill('Height in.', '11');
  await phone.seesNo('Maximum value is 303 cm.');
  await save(phone);

  // Nobody has to mend a field that no longer shows.
  await openProfile(phone);
  await phone.fill('Height ft.', '0');
  // 71 inches without any feet are 180.34 cm, so the metric field reads 180.3 after the switch.
  await phone.fill('Height in.', '71');
  await choose(phone, 'System of measure', 'Metric');
  await holds(phone, {'Height cm.': '180.3'});
  await save(phone);
});

journey('late measurements leave alone what the user has typed', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Lakeside Remote Care');
  // Prepared before the form opens, so that its measurements come 2.5 seconds late, while the user
  // is already typing.
  await control.answerNext({
    path: latestMeasurements,
    status: 200,
    delay: 2500,
    body: [
      {MeasureId: 8, Value: 182.8},
      {MeasureId: 7, Value: 80.4},
    ],
  });
  await openProfile(phone);
  await phone.fill('First Name', 'Anna');
  await phone.fill('Height cm.', '170');
  // The weight was not typed, so its arrival proves that the late answer is in. Only then does it
  // mean something that name and height are unchanged.
  await holds(phone, {'Weight kg.': '80.4'});
  await holds(phone, {'First Name': 'Anna', 'Height cm.': '170'});
});

journey('who never chose a gender or units keeps it so, or is told', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Maria', 'Lakeside Remote Care');
  await openProfile(phone);
  await phone.fill('Last Name', 'Soto Marín');
  await phone.press('Save');
  // The missing system of measure holds up the save: choosing one is all it takes to get through.
  await phone.sees('Required');
  await phone.takePicture('profile-empty');
  await choose(phone, 'System of measure', 'Metric');
  await save(phone);
  await openProfile(phone);
  await holds(phone, {'Last Name': 'Soto Marín'});
  // The exact name finds the box only while no choice follows the label, so the gender is still
  // open after saving.
  await phone.page.getByRole('combobox', {name: 'Gender', exact: true}).waitFor();
});

journey('a refused profile keeps what was typed', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ben Okafor', 'Highroof Inspections');
  await openProfile(phone);
  await phone.fill('First Name', 'Benedict');
  const body = {Error: {Message: 'This name is taken.'}};
  // Limited to PUT, so that reading the same address isn't refused. The answer serves once, and
  // the second save goes through with the name still in the field.
  await control.answerNext({method: 'PUT', path: '/api/account', status: 400, body});
  await phone.press('Save');
  await phone.sees('This name is taken.');
  await phone.press('OK');
  await holds(phone, {'First Name': 'Benedict'});
  await save(phone);
});

journey('a measurement on its way is saved once, though the name is refused', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Lakeside Remote Care');
  await openProfile(phone);
  await holds(phone, {'Weight kg.': '80.4'});
  await phone.fill('First Name', 'Anna');
  await phone.fill('Weight kg.', '81.5');
  await control.answerNext({method: 'PUT', path: '/api/account', status: 500});
  // The name fails at once while the measurement takes 2.5 seconds. The second save thus starts
  // with the first measurement still under way and must not send it again.
  await control.answerNext({method: 'POST', path: measurements, status: 201, delay: 2500});
  await phone.press('Save');
  await phone.sees('Something went wrong. Please, try again');
  await phone.press('OK');
  await save(phone);
  const calls = await control.calls();
  const saved = calls.filter(({method, path}) => method === 'POST' && path === measurements);
  // The late answer's own. Another one would be of the second try.
  assert.deepEqual(
    saved.map(({status}) => status),
    [201],
  );
});
