import assert from 'node:assert/strict';
import {phoneJourney} from './harness/journey';

phoneJourney('from the home page into a chat, a form and a photo of a session', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Lakeside Remote Care');
  await phone.sees('Ann Berger!');
  await phone.press('Contact Medical Help');
  await phone.press('Call 911');
  assert.deepEqual(phone.device.opened, ['tel:911']);

  await phone.press('Messages');
  await phone.press(/^Morning round, Mrs Adler/);
  await phone.sees('Send');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Forms');
  await phone.fill('Search', 'Lunch, Mrs Lund');
  await phone.seesNo('Evening call, Mr Osei');
  await phone.press(/^Medicine/);
  await phone.sees('Was it taken?');
  await phone.press('Back');
  await phone.press('Back');

  await phone.press('Media');
  await phone.fill('Search', 'living');
  await phone.seesNo('Blood pressure');
  await phone.press('Show as grid');
  await phone.press(/^Living room/);
  await phone.press('Menu');
  await phone.press('Open in Sessions');
  await phone.sees('Menu of Living room');
  await phone.press('Back');
  await phone.sees('Show as list');
});
