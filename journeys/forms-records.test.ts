import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const openForm = async (phone: Phone, person: string, form: string) => {
  await signIn(phone, person, 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4/);
  await phone.press('Checklists');
  await phone.press(new RegExp(`^${form}`));
};

const chooseInMenu = async (phone: Phone, entry: string) => {
  await phone.press('Menu');
  await phone.press(entry);
};

/** Records are named by their time: "Jan 1, 2027 12:30 PM". */
const records = (phone: Phone) => phone.control(/^[A-Z][a-z]{2} \d+, \d{4} \d+:\d\d [AP]M$/);

journey('a record is saved, signed, opened again and deleted', async ({openPhone}) => {
  const phone = await openPhone();
  await openForm(phone, 'Ann Berger', 'Roof inspection');
  await chooseInMenu(phone, 'Save record');
  await phone.sees('Record has been successfully created.');
  await chooseInMenu(phone, 'Sign checklist');
  await phone.sees('Form has been successfully signed.');

  await chooseInMenu(phone, 'Open records');
  await records(phone).nth(3).click();
  await phone.sees('Clay');
  await phone.press('South side');
  await phone.sees('Slate');
  await phone.page.getByRole('img', {name: 'Signature'}).filter({visible: true}).waitFor();
  await phone.press('Back');

  await phone
    .control(/^Delete /)
    .last()
    .click();
  await phone.press('Delete');
  await phone.sees('Checklist record has been deleted');
  await records(phone).nth(3).waitFor({state: 'hidden'});
});

journey('an outside service replies, has nothing to tell, or fails', async ({openPhone}) => {
  const phone = await openPhone();
  await openForm(phone, 'Ann Berger', 'Roof inspection');
  await phone.press('Get sensor readings');
  await phone.press('OK');
  await phone.sees('Valve #102');
  await phone.press('Close');
  await phone.press('Check open alarms');
  await phone.press('OK');
  await phone.sees('Failed to get alarms information.');
  await phone.press('Send to the insurer');
  await phone.press('OK');
  await phone.sees('Something went wrong with API request.');
});
