/*
 * Media are added in the ways the menu offers: picked files, a photo and a film from the camera.
 * The journeys then check that the new pages reach the right folder, another person or the visible
 * part of the list. Names tell the state of a page: one that waits says so at its end, one that
 * has gone up ends in its date.
 */
import assert from 'node:assert/strict';
import {fileURLToPath} from 'node:url';
import {journey} from './harness/journey';
import {openEmptyFolder, openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {until} from './harness/until';

/**
 * Resolved against this module and not the working directory, so the journeys can be started from
 * anywhere.
 */
const file = (name: string) =>
  fileURLToPath(new URL(`../service/files/samples/${name}`, import.meta.url));

/** Picks files from the phone by one of the ways of the menu. */
const pick = async (phone: Phone, way: string, ...names: string[]) => {
  await phone.press('Add media');
  // The wait begins before the press that opens the chooser and is awaited after it, or the event
  // could pass unheard.
  const chooser = phone.page.waitForEvent('filechooser');
  await phone.press(way);
  await (await chooser).setFiles(names.map(file));
};

journey(
  'photos and a document go into a folder, and others find them there',
  async ({openPhone}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    // Ben enters the folder before anything is added, so what he sees later has arrived while he
    // was looking.
    for (const phone of [ann, ben]) {
      await openEmptyFolder(phone);
    }
    await pick(ann, 'Select PDF', 'plan.pdf');
    await ben.sees('plan.pdf');
    await pick(ann, 'Select Media', 'photo.jpg', 'plan-1.jpg');
    // Photos bear the name of the person who adds them. Two were picked, so the first of possibly
    // several menus is taken.
    await ann.control('Menu of Ann Berger').first().waitFor();
    await ben.press('All folders');
    await ben.sees('Broken tiles');
  },
);

journey('a photo taken under a roof is in sight at once', async ({openPhone}) => {
  const phone = await openPhone();
  await phone.context.grantPermissions(['geolocation', 'camera']);
  await phone.page.addInitScript(() => {
    // A phone without satellites searches on and on.
    navigator.geolocation.getCurrentPosition = () => {};
  });
  // An init script runs only when a page loads, so without the reload the real search for a
  // position would stay in place.
  await phone.page.reload();
  await openMedia(phone, 'Ann Berger');
  await phone.press('Add media');
  await phone.press('Take Photo');
  await phone.press('Take picture');
  await phone.press('Use photo');
  const isInSight = (name: RegExp) =>
    phone
      .control(name)
      .last()
      .evaluate(one => {
        const {top, bottom} = one.getBoundingClientRect();
        // Both edges have to lie within the window; a photo that is cut off at the bottom doesn't
        // count as in sight.
        return top >= 0 && bottom <= window.innerHeight;
      });
  await until(() => isInSight(/^Ann Berger, .*, waits for its upload$/), Boolean);
  await phone.sees('Files uploaded successfully');
  // The window of the upload has come and gone.
  assert.ok(await isInSight(/^Ann Berger, \w+ \w+ \d+ \d+$/));
});

journey('a film is taken on the spot', async ({openPhone}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.press('Folders');
  await phone.press('Folder For the second visit');
  await phone.press('Add media');
  await phone.press('Take Video');
  await phone.press('Start filming');
  await phone.press('Stop filming');
  await phone.press('Use video');
  // The pattern ends with the digits of the date, so the press waits until the film no longer says
  // that it waits for its upload.
  await phone.press(/^Ann Berger, \w+ \w+ \d+ \d+$/);
  await phone.page.locator('video').waitFor();
});
