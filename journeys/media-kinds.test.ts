/*
 * These journeys open pages of many kinds from one list and check what each turns into: a viewer
 * in the app, a frame, or a link handed to the outside. The shared helper scrolls until the entry
 * exists and then presses it. Later journeys make the service or the network fail first, expect a
 * message or a wait, and then lift the failure to see the same page open after all. Failures must
 * be set up before the page is opened, as opening is what triggers the requests.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {until} from './harness/until';

/** The list draws only what is near, so it is scrolled until the page is there. */
const openPage = async ({page, control}: Phone, name: string) => {
  // After the name come a comma, two words and two numbers, up to the end. So 'Scan of the roof'
  // doesn't also find 'Scan of the roof, in parts', and a page that still waits for its upload
  // doesn't match. The name goes into the pattern unescaped, so signs with a meaning in patterns
  // would count as such.
  const entry = control(new RegExp(`^${name}, \\w+ \\w+ \\d+ \\d+$`)).first();
  await until(
    async () => {
      // The wheel turns whatever lies under the pointer, so the pointer is put over the list
      // first.
      await page.mouse.move(200, 600);
      await page.mouse.wheel(0, 300);
      // Counting doesn't wait for the entry and gives 0 while it isn't drawn, which sends the loop
      // on to the next turn of the wheel.
      return entry.count();
    },
    count => count > 0,
  );
  await entry.click();
};

journey('every kind of page opens in its viewer', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  const {page} = phone;

  await openPage(phone, 'Plan of the roof');
  await page.getByRole('img', {name: 'Page 1 of 3'}).locator('canvas').waitFor();
  await phone.press('Close page');

  await openPage(phone, 'Film of the ridge');
  await page.locator('video').waitFor();
  await phone.press('Close page');

  await openPage(phone, 'Empty sheet');
  await phone.press('Draw');
  await phone.press('Close page');

  for (const [name, address] of [
    ['How to replace a roof tile', /manual\.html/],
    ['Film on the web', /roof\.mp4/],
  ] as const) {
    await openPage(phone, name);
    // Links pile up in the notes, so the newest is read. In the second round that is still
    // manual.html at first, and the wait goes on until roof.mp4 follows. With no link noted yet
    // the empty text matches neither pattern.
    await until(
      async () => ((await control.noted('linkOpened')) as {url: string}[]).at(-1)?.url ?? '',
      url => address.test(url),
    );
    // A linked page leaves the list in view, so there is no viewer to close before the next round.
    await phone.control('Add media').waitFor();
  }

  await openPage(phone, 'Report');
  await page.frameLocator('iframe').getByRole('heading', {name: 'report.docx'}).waitFor();
  await phone.press('Close page');

  for (const [name, points] of [
    ['House', '10 points'],
    ['Scan of the roof', '900 points'],
    ['Scan of the roof, in parts', '900 points, 2 files'],
  ]) {
    await openPage(phone, name);
    // Without the exact match '900 points' would also be found in '900 points, 2 files', and the
    // two scans couldn't be told apart.
    await page.frameLocator('iframe').getByText(points, {exact: true}).waitFor();
    await phone.press('Close page');
  }

  await openPage(phone, 'Sound of the wind');
  await phone.sees('No preview available.');
});

journey('a tour opens when the service has made it ready', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  await openPage(phone, 'Tour of the attic');
  const opened = (await control.noted('linkOpened')) as {url: string}[];
  assert.match(opened[0].url, /manual\.html\?m=attic/);
  const calls = await control.calls();
  // Other calls are recorded as well, so it is enough that this one is among them.
  assert.ok(calls.some(({path}) => path === '/api/matterport/model/unarchive'));
  await phone.control('Add media').waitFor();
});

journey('a document that can’t be fetched says so', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  // Some networks answer with a page of their own.
  for (const status of [500, 200]) {
    await control.answerNext({path: '/files/samples/plan.pdf', status, body: 'Out of order'});
    await openPage(phone, 'Plan of the roof');
    await phone.sees("Can't open page");
    await phone.press('Close page');
  }
  // With no answer prepared any more the same plan must open, which shows that the earlier
  // failures weren't kept.
  await openPage(phone, 'Plan of the roof');
  await phone.page.getByRole('img', {name: 'Page 1 of 3'}).waitFor();
});

journey('a document opens as soon as the network has brought its reader', async ({openPhone}) => {
  const phone = await openPhone();
  const {page} = phone;
  const reader = '**/pdf.worker*';
  let refused = 0;
  await page.route(reader, route => {
    refused += 1;
    return route.abort();
  });
  await openMedia(phone, 'Ann Berger');
  await openPage(phone, 'Plan of the roof');
  // More than one refusal means that the app has asked for the reader again by itself. Only then
  // is the way opened, and the page must appear without another press.
  await until(
    async () => refused,
    count => count > 1,
  );
  await page.unroute(reader);
  await page.getByRole('img', {name: 'Page 1 of 3'}).locator('canvas').waitFor();
});

journey('a film that can’t be played says so, and can be tried again', async world => {
  const phone = await world.openPhone();
  await openMedia(phone, 'Ann Berger');
  const {page} = phone;
  // The route is set before the page is opened, so the very first request for the film already
  // fails.
  await page.route(/roof\.mp4/, route => route.abort());
  await openPage(phone, 'Film of the ridge');
  await phone.sees("Can't play the video. Press play to try again.");
  await phone.takePicture('film-broken');
  await page.unroute(/roof\.mp4/);
  await phone.press('Play');
  // The message has to go and the pause button has to come: together they show that the film is
  // really playing again.
  await phone.seesNo(/^Can't play the video/);
  await phone.control('Pause').waitFor();
});
