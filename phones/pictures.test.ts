import assert from 'node:assert/strict';
import {phoneJourney} from './harness/journey';

phoneJourney('a new avatar from the gallery and from the camera', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  for (const way of ['Upload a picture', 'Take a picture']) {
    phone.hasPicture('service/files/people/ben.jpg');
    await phone.press('Edit avatar');
    await phone.press(way);
    await phone.sees('Profile photo has been changed successfully');
    await phone.press('OK');
  }
  const sent = (await control.calls()).filter(({path}) => /setavatar/i.test(path));
  assert.equal(sent.length, 2);
});
