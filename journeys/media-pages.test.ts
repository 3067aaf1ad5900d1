/*
 * Existing pages are opened, lost, restored, deleted and described here. The journeys work on the
 * prepared pages of one session, and most prepare an answer of the service just before the press
 * that asks for it. Where a thing appears both in the list and in the viewer above it, the last
 * match is taken. The deletion uses two phones, to tell what the person who deletes sees from what
 * others see.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import {until} from './harness/until';

journey('through the folders and back, and a page opened large', async ({openPhone}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.sees('Broken tiles');
  await phone.takePicture('media');
  await phone.press('Folders');
  await phone.press('Folder South side');
  await phone.sees('Facade');
  await phone.press('Folder Gutters and downpipes');
  await phone.sees('Gutter, full of leaves');
  await phone.press('Folder Corner above the entrance door');
  await phone.sees('Gutter, cleaned');
  // The way back leads one folder up, whereas 'All folders' further down leaves both remaining
  // levels at once.
  await phone.press('Back to Gutters and downpipes');
  await phone.sees('Gutter, full of leaves');
  await phone.press('All folders');

  await phone.press(/^Broken tiles,/);
  // The list behind the viewer may hold a picture of the same name, so the last one in the
  // document is taken.
  const picture = phone.page.getByRole('img', {name: 'Broken tiles'}).last();
  await picture.waitFor();
  const width = () => picture.evaluate(element => (element as HTMLImageElement).naturalWidth);
  // The natural width is that of the loaded file, not of its place on the screen. Reaching 1200
  // therefore means that the large picture has arrived, where a smaller preview would report its
  // own width.
  await until(width, pixels => pixels === 1200);
  await phone.takePicture('page-viewer');
  await phone.press('Close page');
  await phone.control('Menu of Broken tiles').waitFor();
});

journey(
  'a page that is gone or can’t be read says so, and leads back',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await openMedia(phone, 'Ann Berger');
    await phone.sees('Broken tiles');
    // First the service doesn't know the page, then it answers with success but with nothing
    // except an Id. Both must end in the same message.
    for (const answer of [{status: 404}, {status: 200, body: {Id: 3101}}]) {
      // The message of the first round has to be gone, or the second round would find it and pass
      // without a new one.
      await phone.seesNo("Can't open page");
      await control.answerNext({path: '/api/pages/3101', method: 'GET', ...answer});
      await phone.press(/^Broken tiles,/);
      await phone.sees("Can't open page");
      await phone.control('Menu of Broken tiles').waitFor();
    }
  },
);

journey('a film that was put away shows as soon as it is back', async ({openPhone}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ben Okafor');
  const film = phone.control(/^Film of last year,/);
  await phone.sees('Broken tiles');
  // The entry isn't drawn until the list has been scrolled near it, so the wheel is turned until
  // it can be counted.
  await until(
    async () => {
      await phone.page.mouse.move(200, 600);
      await phone.page.mouse.wheel(0, 400);
      return film.count();
    },
    count => count > 0,
  );
  await film.click();
  await phone.sees('Restoring encoded video');
  await phone.sees('Your video was successfully restored');
  await phone.page.locator('video').waitFor();

  // Films are watched sideways: the list behind has other columns meanwhile.
  await phone.page.setViewportSize({width: 844, height: 390});
  await phone.takePicture('film-sideways');
  await phone.page.setViewportSize({width: 390, height: 844});
  await phone.press('Close page');
  // After the turn and back the list must still show the film it was opened from. A missing box
  // gives -1, which is out of range and keeps the wait going; a place such as 300 lies between 0
  // and 844 and ends it.
  await until(
    async () => (await film.boundingBox())?.y ?? -1,
    y => y > 0 && y < 844,
  );
});

journey(
  'a page is deleted for everybody, and comes back when the service refuses',
  async ({openPhone, control}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    await ben.sees('Broken tiles');
    const refusal = {status: 409, body: {Error: {Message: 'The page is being exported.'}}};
    // The refusal is meant for the first attempt only: the second call of the same helper below
    // has to succeed.
    await control.answerNext({path: '/api/pages/3101', method: 'DELETE', ...refusal});
    const remove = async () => {
      await ann.press('Menu of Broken tiles');
      await ann.press('Delete');
      await ann.press('Yes');
    };
    await remove();
    await ann.sees('The page is being exported.');
    // Once Ann has read the refusal, Ben's list is counted without waiting: the page must not have
    // left it.
    assert.equal(await ben.text('Broken tiles').count(), 1);
    await remove();
    await ann.seesNo('Broken tiles');
    await ben.seesNo('Broken tiles');
  },
);

journey('what is known of a page', async ({openPhone}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.press('Menu of Broken tiles');
  await phone.press('Show page information');
  await phone.sees('Owner: Ann Berger');
  await phone.sees('Capture Time: Mon, Mar 02, 2026, 08:15 AM');
  await phone.sees('Dimensions: 1200x900');
  await phone.sees('Latitude: 50.1109');
  await phone.takePicture('page-information');
});
