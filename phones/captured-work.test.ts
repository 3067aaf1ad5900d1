import assert from 'node:assert/strict';
import {readdirSync, statSync, writeFileSync} from 'node:fs';
import {join} from 'node:path';
import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';
import {openRoofSurvey, takePhotoOffline} from './harness/takePhotoOffline';

phoneJourney('a photo outlives the app and the dead spot it was taken in', async ({phone}) => {
  await takePhotoOffline(phone);
  assert.equal(phone.device.gallery.length, 1);

  await phone.endApp();
  phone.openApp();
  await phone.sees('Offline');
  // The network comes back while the phone is in the pocket.
  phone.leaveApp();
  phone.goOnline();
  phone.openApp();
  await phone.press('Sync');
  await phone.sees('Files uploaded successfully');
});

phoneJourney('a photo that its user discards leaves the phone with them', async ({phone}) => {
  await takePhotoOffline(phone);
  const photos = () =>
    readdirSync(phone.device.folder, {recursive: true, encoding: 'utf8'}).filter(name =>
      /^(documents|cache).*\.jpg$/.test(name),
    );
  assert.notDeepEqual(photos(), []);
  await phone.press('Back');
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.press('Yes');
  await phone.sees("Let's go");
  await until(
    async () => photos(),
    names => names.length === 0,
  );
});

const loseAppBehindCamera = async (phone: Phone, button: string) => {
  await openRoofSurvey(phone);
  await phone.press('Media');
  phone.device.isShortOfMemory = true;
  await phone.press('Add media');
  await phone.press(button);
  await until(
    async () => phone.device.pictures,
    pictures => pictures.length === 0,
  );
  await phone.restart();
  await phone.sees('Files uploaded successfully');
  assert.equal(phone.device.gallery.length, 1);
};

phoneJourney(
  'a photo is there although the phone ended the app behind its camera',
  async ({phone}) => {
    phone.hasPicture('service/files/people/ben.jpg');
    await loseAppBehindCamera(phone, 'Take Photo');
  },
  ['android'],
);

phoneJourney(
  'a film is there although the phone ended the app behind its camera',
  async ({phone}) => {
    phone.hasPicture('service/files/samples/roof.mp4', 'video/mp4');
    await loseAppBehindCamera(phone, 'Take Video');
  },
);

phoneJourney('a film is there although the app ended while it put it aside', async ({phone}) => {
  await openRoofSurvey(phone);
  await phone.press('Media');
  phone.hasPicture('service/files/samples/roof.mp4', 'video/mp4');
  const {promise: isMoved, resolve} = Promise.withResolvers<void>();
  const {confirmMove} = phone.device;
  phone.device.confirmMove = () => {
    resolve();
    return new Promise(() => undefined);
  };
  await phone.press('Add media');
  await phone.press('Take Video');
  await isMoved;
  phone.device.confirmMove = confirmMove;
  await phone.restart();
  await phone.sees('Files uploaded successfully');
  assert.equal(phone.device.gallery.length, 1);
});

phoneJourney(
  'a film needs no room for a copy, and can not go with the caches of a full phone',
  async ({phone}) => {
    const film = 'service/files/samples/roof.mp4';
    const sizesIn = (place: string) => {
      const folder = join(phone.device.folder, place);
      return readdirSync(folder).map(name => statSync(join(folder, name)).size);
    };
    await openRoofSurvey(phone);
    await phone.press('Media');
    phone.goOffline();
    await phone.sees('Offline');
    phone.hasPicture(film, 'video/mp4');
    await phone.press('Add media');
    await phone.press('Take Video');
    await phone.sees(/waits for its upload/);
    assert.deepEqual(sizesIn('documents/mediaTemp'), [statSync(film).size]);
    assert.deepEqual([...sizesIn('documents/ImagePicker'), ...sizesIn('cache/ImagePicker')], []);
  },
  ['android'],
);

phoneJourney(
  'neither a cancel nor an empty photo makes a page or leaves a file',
  async ({phone}) => {
    const photo = join(phone.device.folder, 'empty.jpg');
    writeFileSync(photo, '');
    await openRoofSurvey(phone);
    await phone.press('Media');
    await phone.press('Add media');
    await phone.press('Take Photo');
    await phone.seesNo('Take Photo');
    phone.hasPicture(photo);
    await phone.press('Add media');
    await phone.press('Take Photo');
    await phone.sees(/Something went wrong/);
    await until(
      async () => readdirSync(join(phone.device.folder, 'documents/ImagePicker')),
      names => names.length === 0,
    );
  },
  ['android'],
);

phoneJourney('a plan that is added in a dead spot goes up after it', async ({phone}) => {
  await openRoofSurvey(phone);
  await phone.press('Media');
  phone.goOffline();
  await phone.sees('Offline');
  phone.hasPicture('service/files/samples/plan.pdf', 'application/pdf');
  await phone.press('Add media');
  await phone.press('Select PDF');
  await phone.sees(/waits for its upload/);
  phone.goOnline();
  await phone.press('Sync');
  await phone.sees('Files uploaded successfully');
});

/** Gives the way to let it come. */
const pickSlowFilm = async (phone: Phone) => {
  await openRoofSurvey(phone);
  await phone.press('Media');
  const {promise, resolve} = Promise.withResolvers<void>();
  phone.device.download = () => promise;
  phone.hasPicture('service/files/samples/roof.mp4', 'video/mp4');
  await phone.press('Add media');
  await phone.press('Select Media');
  await phone.press('Continue in background');
  return resolve;
};

phoneJourney(
  'nobody waits for a film that comes slowly from the cloud',
  async ({phone}) => {
    const resolve = await pickSlowFilm(phone);
    await phone.press('Checklists');
    await phone.press(/^Gutter and drains/);
    await phone.press('Are the gutters clear?');
    resolve();
    await phone.sees('Files uploaded successfully');
    // The answer that is being given stays on its photo.
    await phone.sees('Open Broken tiles');
    await phone.press('Back');
    await phone.press('Back');

    phone.device.download = async () => {
      throw new Error('Failed to read the video');
    };
    phone.hasPicture('service/files/samples/roof.mp4', 'video/mp4');
    await phone.press('Media');
    await phone.press('Add media');
    await phone.press('Select Media');
    await phone.sees(/none was added/);
    // What was copied by then would fill the phone with each try.
    assert.deepEqual(readdirSync(join(phone.device.folder, 'cache/ImagePicker')), []);
  },
  ['ios'],
);

phoneJourney(
  'a phone that still copies a film says why it opens no camera',
  async ({phone}) => {
    const resolve = await pickSlowFilm(phone);
    await phone.press('Add media');
    await phone.press('Take Photo');
    await phone.sees(/still getting your last files ready/);
    resolve();
    await phone.sees('Files uploaded successfully');
  },
  ['android'],
);

phoneJourney('a question is answered', async ({phone, control}) => {
  await openRoofSurvey(phone);
  await phone.press('Checklists');
  await phone.press(/^Gutter and drains/);
  await phone.press('Are the gutters clear?');
  await phone.press('Yes');
  await phone.press('Submit');
  await until(control.calls, calls =>
    calls.some(
      ({method, path, status}) => [method, path, status].join() === 'POST,/api/formanswers,200',
    ),
  );
});
