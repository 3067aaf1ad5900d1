import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openForm} from './harness/openForm';
import {openEmptyFolder} from './harness/openMedia';
import type {Phone} from './harness/phone';

/** The photo that the question is answered on, in the line of those to choose from. */
const chosen = ({page}: Phone, name: string | RegExp) =>
  page.getByRole('radiogroup', {name: 'Pages'}).getByRole('radio', {name, checked: true});

const openFolder = async (phone: Phone, open: string, wanted: string) => {
  await phone.press(`Folder ${open}`);
  const folders = phone.page.getByRole('dialog');
  await folders.getByRole('button', {name: `Folder ${wanted}`}).click();
  await folders.getByRole('button', {name: 'Submit'}).click();
};

const addPhoto = async (phone: Phone) => {
  await phone.press('Add media');
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.press('Select Media');
  await (await choosing).setFiles('service/files/samples/photo.jpg');
  await phone.sees('Files uploaded successfully');
};

journey('an answer stays with its photo, whatever else is looked at or taken', async world => {
  const phone = await world.openPhone();
  const {page} = phone;
  /** On which page the service gets the answer. */
  const submit = async () => {
    const sent = page.waitForRequest(/\/api\/formanswers$/);
    await phone.press('Submit');
    return (await sent).postDataJSON().PageId;
  };
  await openForm(phone, /^Gutter and drains/);
  await phone.press('Is there rust?');
  await phone.press('Ben Okafor');
  await phone.press('Yes');
  assert.equal(await submit(), 3103);

  // Corrected
  await phone.press('Is there rust?, Submitted');
  await chosen(phone, 'Ben Okafor, answered').waitFor();
  await phone.control('Add media').waitFor();
  await phone.press('No');
  assert.equal(await submit(), 3103);

  // A wrong folder, and a photo that has nothing to do with it
  await phone.press('Do the joints hold?');
  await phone.press('Ben Okafor');
  await phone.press('Yes');
  await openFolder(phone, 'Main Gallery', 'For the second visit');
  await phone.sees('No page items');
  await phone.press('Folder For the second visit');
  await page.getByRole('dialog').getByRole('button', {name: 'Submit'}).click();
  await chosen(phone, 'Ben Okafor').waitFor();
  await phone.press('Media');
  await openEmptyFolder(phone);
  await addPhoto(phone);
  await phone.press('Checklists');
  await chosen(phone, 'Ben Okafor').waitFor();
  assert.equal(await submit(), 3103);

  // First the photo, then the question
  await phone.press('Media');
  await addPhoto(phone);
  await phone.press('Checklists');
  await phone.press('Is there rust?, Submitted');
  await phone.control('Folder For the second visit').waitFor();
  await chosen(phone, 'Ann Berger').waitFor();
  await phone.takePicture('answering-on-the-last-photo');
  await phone.press('Yes');
  assert.ok((await submit()) > 3200);
});
