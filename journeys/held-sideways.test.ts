/*
 * Opens the app in low, wide windows with safe-area insets and judges the layout by the boxes that
 * the browser reports. The first journey walks from the session list into a session, its tabs, a
 * question and the invite screen, and measures the visible buttons at each stop. The second drags
 * a sheet by touch in an even lower window and follows one control of it to learn whether the
 * sheet scrolled or closed. Both set the insets over a DevTools session that belongs to the
 * phone's page.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const window = {width: 844, height: 390};
/** Where a phone that is held sideways has its notch and the system's buttons. */
const insets = {top: 24, left: 30, right: 48, bottom: 0};

journey('held sideways, no button lies under the system’s own', async ({openPhone}) => {
  const phone = await openPhone();
  const browser = await phone.context.newCDPSession(phone.page);
  await browser.send('Emulation.setSafeAreaInsetsOverride', {insets});
  await phone.page.setViewportSize(window);
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');

  // Needs a screen that already stands: `all()` takes the buttons of this moment and doesn't wait
  // for more.
  const seesAllButtons = async (name: string) => {
    await phone.takePicture(`sideways-${name}`);
    const buttons = await phone.page.getByRole('button').filter({visible: true}).all();
    for (const button of buttons) {
      const box = await button.boundingBox();
      // A button without a box has gone since it was listed. It counts as lying in the window's
      // middle, at 422, and so passes.
      const middle = box ? box.x + box.width / 2 : window.width / 2;
      // Free is what lies between 30 and 796, both ends excluded. A button at x 780 that is 40
      // wide has its middle at 800 and fails, while one that merely reaches under an edge passes.
      const isFree = middle > insets.left && middle < window.width - insets.right;
      assert.ok(isFree, `${name}: ${await button.getAttribute('aria-label')} is covered`);
    }
  };
  await seesAllButtons('sessions');
  await phone.press(/^Roof survey, Gable Street 4, /);
  for (const tab of ['Users', 'Checklists', 'Media', /^Chat/]) {
    await phone.press(tab);
    // The pattern /^Chat/ becomes the text "/^Chat/", of which "Chat" is left as the picture's
    // name.
    await seesAllButtons(String(tab).replace(/\W/g, ''));
  }
  await phone.press('Checklists');
  await phone.press(/^Gutter and drains/);
  await phone.press('Is there rust?');
  await seesAllButtons('question');
  const answer = await phone.control('No').boundingBox();
  const photos = await phone.control('Folder Main Gallery').boundingBox();
  assert.ok(answer && photos && answer.y + answer.height <= photos.y, 'Photos hide the answers');
  await phone.press('Users');
  await phone.press('Invite users');
  await seesAllButtons('invite');
});

journey(
  'a sheet higher than the window scrolls both ways and closes by its top line',
  async world => {
    const phone = await world.openPhone();
    const browser = await phone.context.newCDPSession(phone.page);
    await openMedia(phone, 'Ann Berger');
    await browser.send('Emulation.setSafeAreaInsetsOverride', {insets});
    // What the browser's own bars leave of a small phone.
    await phone.page.setViewportSize({width: 568, height: 260});

    // Ten even steps, as a finger makes them: from 240 to 140 it passes 230, 220 and so on. The x
    // of 284 is half the window's width.
    const drag = async (from: number, to: number) => {
      const touch = (type: 'touchStart' | 'touchMove', y: number) =>
        browser.send('Input.dispatchTouchEvent', {type, touchPoints: [{x: 284, y}]});
      await touch('touchStart', from);
      for (let step = 1; step <= 10; step += 1) {
        await touch('touchMove', from + ((to - from) * step) / 10);
      }
      await browser.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
    };
    // Without a box this is NaN, which fails each comparison below, so that the waiting goes on.
    const top = async (name: string) => (await phone.control(name).boundingBox())?.y ?? Number.NaN;

    await phone.press('Add media');
    await phone.control('Take Photo').waitFor();
    // It rests once it is where it was a moment ago.
    let start = Number.NaN;
    // The first reading is compared with NaN, so at least two are needed. The limit of 200 keeps a
    // sheet that still waits at the lower edge from counting as risen.
    await until(
      async () => {
        const before = start;
        start = await top('Take Photo');
        return start === before && start < 200;
      },
      isAtRest => isAtRest,
    );
    await drag(240, 140);
    await until(
      () => top('Take Photo'),
      y => y < start,
    );
    await drag(140, 240);
    await until(
      () => top('Take Photo'),
      y => y === start,
    );
    // Downwards like the drag before, but from higher up and over 160 pixels instead of 100. The
    // sheet has to leave the page, not just scroll.
    await drag(90, 250);
    await phone.control('Take Photo').waitFor({state: 'detached'});
  },
);
