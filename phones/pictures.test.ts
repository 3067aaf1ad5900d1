import assert from 'node:assert/strict';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';

const choose = async (phone: Phone, way: string, format?: string) => {
  phone.hasPicture('service/files/people/ben.jpg', format);
  await phone.press('Edit avatar');
  await phone.press(way);
};

phoneJourney('a new avatar from the gallery and from the camera', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  for (const [way, format] of [
    ['Upload a picture', 'image/heic'],
    ['Take a picture', 'image/jpeg'],
  ]) {
    const before = phone.pictureIn('Edit avatar');
    await choose(phone, way, format);
    await phone.sees('Profile photo has been changed successfully');
    await phone.press('OK');
    const address = await until(
      async () => phone.pictureIn('Edit avatar') ?? '',
      present => present !== '' && present !== before,
    );
    // Browsers can't show the format in which phones save their photos.
    assert.equal((await fetch(address)).headers.get('content-type'), 'image/jpeg');
  }
});

phoneJourney(
  'a question that the user swiped away comes again',
  async ({phone}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    await phone.press('Profile');
    phone.device.answersPermissions = 'swiped away';
    await choose(phone, 'Take a picture');
    await phone.sees(/permissions/i);
    phone.device.answersPermissions = 'granted';
    await choose(phone, 'Take a picture');
    await phone.sees('Profile photo has been changed successfully');
  },
  ['android'],
);
