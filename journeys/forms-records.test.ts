import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openForm} from './harness/openForm';
import type {Phone} from './harness/phone';

const chooseInMenu = async (phone: Phone, entry: string) => {
  await phone.press('Menu');
  await phone.press(entry);
};

/** Records are named by their time: "Jan 1, 2027 12:30 PM". */
const records = (phone: Phone) => phone.control(/^[A-Z][a-z]{2} \d+, \d{4} \d+:\d\d [AP]M$/);

journey('a record is saved, signed, opened again and deleted', async ({openPhone}) => {
  const phone = await openPhone();
  await openForm(phone, /^Roof inspection/);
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

journey('whoever has no signature yet writes one, and the form is signed with it', async world => {
  const phone = await world.openPhone();
  await openForm(phone, /^Roof inspection/, 'Ben Okafor');
  await chooseInMenu(phone, 'Sign checklist');
  await phone.fill('Your signature', 'Ben Okafor');
  await phone.takePicture('signing-without-a-signature');
  await phone.press('Create and sign');
  await phone.sees('Form has been successfully signed.');
});

journey('a deleted record takes nothing along but itself', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openForm(phone, /^Roof inspection/);
  await chooseInMenu(phone, 'Open records');
  await records(phone).first().waitFor();
  // More than the screen holds, so that another record comes into view.
  for (let day = 1; day <= 20; day++) {
    const CreatedOn = `2026-03-${String(day).padStart(2, '0')}T10:00:00`;
    const record = {Id: 9000 + day, UserId: 11, CreatedOn, ContentFormId: 501};
    await control.sendEvent({name: 'onFormRecordCreated', contentId: 101, args: [record]});
  }
  await phone.sees(/^Mar 8, 2026/);
  await phone
    .control(/^Delete /)
    .first()
    .click();
  await phone.press('Delete');
  await phone.sees('Checklist record has been deleted');
  assert.equal(await phone.page.getByRole('progressbar').count(), 0);
});

journey('an outside service replies, has nothing to tell, or fails', async ({openPhone}) => {
  const phone = await openPhone();
  await openForm(phone, /^Roof inspection/);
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
