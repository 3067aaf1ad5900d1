/*
 * Pages are added while uploads can't succeed, and the journeys follow them from waiting to
 * uploaded. Two ways lead there: the phone loses its network, or the service cuts off the request
 * that begins an upload. In both cases the page is shown from the phone's own file, and pressing
 * 'Sync' sends it on its way. The recorded calls, the blob addresses and the names in the list
 * then tell what was sent, in which order, and whether the file was kept as long as it was needed.
 */
import assert from 'node:assert/strict';
import {fileURLToPath} from 'node:url';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import {openEmptyFolder, openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {until} from './harness/until';

const addFile = async (phone: Phone, name: string) => {
  await phone.press('Add media');
  // Listening starts before the press, since the chooser may open before the press has returned.
  const choosing = phone.page.waitForEvent('filechooser');
  await phone.press('Select Media');
  const file = fileURLToPath(new URL(`../service/files/samples/${name}`, import.meta.url));
  await (await choosing).setFiles([file]);
};

const addPhoto = (phone: Phone) => addFile(phone, 'photo.jpg');

const moveToSouthSide = async (phone: Phone) => {
  await phone.press('Menu of Ann Berger');
  await phone.press('Move To');
  // The folder also stands in the list behind, so the search is kept inside the dialog.
  const dialog = phone.page.getByRole('dialog');
  await dialog.getByRole('button', {name: 'Folder South side'}).click();
  await phone.press('Submit');
  await dialog.waitFor({state: 'hidden'});
};

/**
 * Matches a page of Ann's only while its name ends with the note about the upload. Once that note
 * is gone the same page ends in its date and is found by another pattern.
 */
const waitingPage = /^Ann Berger, .*, waits for its upload$/;

journey(
  'pages show without a network, and a new one is put in order before it goes up',
  async world => {
    const {control} = world;
    const phone = await world.openPhone();
    await openMedia(phone, 'Ann Berger');
    await phone.sees('Broken tiles');
    await openEmptyFolder(phone);
    await control.goOffline();
    // The app has to know that it is offline before the photo is added, or it might try to send it
    // right away.
    await isShown(phone, 'Offline');
    await addPhoto(phone);
    await phone.control(waitingPage).waitFor();
    await phone.takePicture('page-waiting');

    await moveToSouthSide(phone);
    // The folder was empty before the photo came, so it must be empty again once the photo has
    // moved, though nothing could be sent.
    await phone.sees('There is no media');
    await phone.press('All folders');
    await phone.sees('Broken tiles');
    await phone.press(/^Broken tiles,/);
    await phone.sees(/^This action is not available in Offline Mode/);

    // The calls so far are counted before the network returns. Cutting that many off the record
    // later leaves just those that follow, so the first loading of the session can't be mistaken
    // for the new one.
    const {length} = await control.calls();
    await control.goOnline();
    await phone.press('Sync');
    await phone.sees('Files uploaded successfully');
    // The photo is looked for in the folder it was moved to while offline: the upload must have
    // used the new place and not the first.
    await phone.press('Folder South side');
    await phone.control(/^Ann Berger, \w+ \w+ \d+ \d+$/).waitFor();
    // The photo goes first, then the session is loaded anew, once.
    const findCalls = async () =>
      (await control.calls())
        .slice(length)
        .map(({method, path}) => `${method} ${path.split('?')[0]}`)
        .filter(call => /^(POST \/api\/pages|GET \/api\/pages\/bycontent\/\d+)$/.test(call));
    // Two calls are enough to end the wait. The comparison after it then fails if the session was
    // loaded before the photo went up, or if a third matching call is already on record.
    const calls = await until(findCalls, found => found.length > 1);
    assert.deepEqual(calls, ['POST /api/pages', 'GET /api/pages/bycontent/101']);
  },
);

journey('a page that waits while online opens from the phone’s own file', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  await openEmptyFolder(phone);
  // What the network cuts short stays where it is until the next upload.
  await control.answerNext({path: '/api/blobs/upload-params', status: 0, times: 3});
  await addPhoto(phone);
  await phone.press(waitingPage);
  const picture = phone.page.getByRole('img', {name: 'Ann Berger'}).last();
  await picture.waitFor();
  // A blob address belongs to a file held in the browser, so the picture can't have come from the
  // service.
  assert.match(String(await picture.getAttribute('src')), /^blob:/);
  await phone.takePicture('page-waiting-opened');
  await phone.press('Close page');
  await phone.press('Menu of Ann Berger');
  await phone.press('Open page discussion');
  // A discussion needs a page the service knows, so a waiting page gives an explanation instead.
  await phone.sees(/^This page is still waiting for its upload/);
});

journey('a photo that is open can be drawn on as soon as it has gone up', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  const {page} = phone;
  await openMedia(phone, 'Ann Berger');
  await openEmptyFolder(phone);
  // Three cut requests in a row hold the photo back although the phone is online, which leaves
  // time to open it while it waits.
  await control.answerNext({path: '/api/blobs/upload-params', status: 0, times: 3});
  await addPhoto(phone);
  await phone.press(waitingPage);
  await page.getByRole('img', {name: 'Ann Berger'}).last().waitFor();
  const picture = page.locator('img[src^="blob:"]').last();
  // The address is remembered so that it can be compared after the upload.
  const address = await picture.getAttribute('src');
  // Counting doesn't wait, so this stands after the picture is up; earlier, the button might be
  // missing just because the viewer wasn't drawn yet.
  assert.equal(await page.getByRole('button', {name: 'Draw'}).count(), 0);
  // Asked once more when the first answer is lost.
  await page.route(/\/api\/pages\/\d+$/, route => route.abort(), {times: 1});

  await control.goOffline();
  // The open page lies over the sign, so it is enough that the sign is in the document. Waiting
  // for it makes sure that the app has noticed the loss before the network returns.
  await page.getByLabel('Offline', {exact: true}).first().waitFor({state: 'attached'});
  await control.goOnline();
  await phone.press('Sync');
  // The button was missing before, so this press waits until the upload is known to the open page.
  await phone.press('Draw');
  // The same address means that the picture wasn't exchanged under the person's eyes when the page
  // went up.
  assert.equal(await picture.getAttribute('src'), address);
  await phone.takePicture('page-gone-up');
});

journey('a film watched from the phone’s own file plays on when it has gone up', async world => {
  const {control} = world;
  const phone = await world.openPhone();
  const {page} = phone;
  await openMedia(phone, 'Ann Berger');
  await openEmptyFolder(phone);
  await control.answerNext({path: '/api/blobs/upload-params', status: 0, times: 3});
  await addFile(phone, 'roof.mp4');
  await phone.press(waitingPage);
  const film = page.locator('video[src^="blob:"]');
  await film.waitFor();
  const address = String(await film.getAttribute('src'));
  // A blob address that has been given back can no longer be fetched, and the caught failure
  // becomes false. The content is read too, so an address whose data is gone counts as missing.
  const isThere = () =>
    page.evaluate(async url => {
      const answer = await fetch(url).catch(() => undefined);
      return Boolean(answer && (await answer.arrayBuffer().catch(() => undefined)));
    }, address);

  await control.goOffline();
  // The page covers the sign.
  await page.getByLabel('Offline', {exact: true}).first().waitFor({state: 'attached'});
  await control.goOnline();
  await phone.press('Sync');
  await phone.sees('Files uploaded successfully');
  // The upload is over, but the film is still open and needs its file.
  assert.equal(await isThere(), true);
  await phone.press('Close page');
  // Closing the page ends the last use, and the file must then be let go. That may take a moment,
  // hence the wait.
  await until(isThere, isKept => !isKept);
});

journey(
  'a photo whose folder changed meanwhile is shown to all only where that is right',
  async world => {
    const {control} = world;
    const ann = await world.openPhone();
    const ben = await world.openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    await ben.press('Folders');
    await ben.control('Folder South side').waitFor();
    // Only Ben's browser is cut off, since Ann has to change the folders in the meantime.
    await ben.page.context().setOffline(true);
    await isShown(ben, 'Offline');
    // One photo goes into each folder that Ann changes below: the first is closed to Ben, the
    // second is deleted. They are to be treated differently when he returns.
    for (const folder of ['South side', 'For the second visit']) {
      await ben.press(`Folder ${folder}`);
      await addPhoto(ben);
      await ben.control(/^Ben Okafor, .*, waits for its upload$/).waitFor();
      await ben.press('All folders');
    }

    await ann.press('Folders');
    await ann.press('Menu of folder South side');
    await ann.press('Manage access');
    await ann.press('Visible for me');
    await ann.press('Save');
    await ann.sees('Folder rights have been set successfully');
    await ann.press('Menu of folder For the second visit');
    await ann.press('Delete');
    await ann.press('Yes');
    await ann.control('Folder For the second visit').waitFor({state: 'hidden'});

    await ben.page.context().setOffline(false);
    await ben.press('Sync');
    // Just the photo of the folder that still exists but is closed to Ben is held back, as showing
    // it elsewhere needs his consent.
    await ben.sees('Failed to upload pages: 1');
    // Counts the uploads the service has accepted; refused ones have another status and stay out.
    // The number has to be met exactly, so one upload too many would keep the wait from ending.
    const isTaken = (times: number) =>
      until(
        async () =>
          (await control.calls()).filter(
            ({method, path, status}) =>
              method === 'POST' && path === '/api/pages' && status === 200,
          ),
        ({length}) => length === times,
      );
    // That of the deleted folder has gone up by itself.
    await isTaken(1);
    await ben.press('Retry');
    await ben.sees(/^The folder of some pages is gone or no longer open to you/);
    await ben.press('Yes');
    // The total is now 2: the one that went up by itself and the one Ben has just agreed to.
    await isTaken(2);
  },
);
