/*
 * Draws on photos with mouse and touch and reads the result from the polylines in the page.
 * Strokes are compared between two phones, counted after refusals and lost connections, and
 * measured on the screen after enlarging and turning. Since drawing and delivery take time, the
 * journeys wait for a number or place of strokes before they go on. The pen has to be on, by
 * "Draw", before a stroke is made.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {until} from './harness/until';

const chimney = /^Chimney with a crack/;

/**
 * One zigzag of four points. With a `top` of 400 it runs from 100,400 over 140,420 and 180,400 to
 * 220,420, so `top` tells strokes apart and gives the start that is checked later.
 */
const draw = async ({page}: Phone, top: number) => {
  await page.mouse.move(100, top);
  await page.mouse.down();
  for (const [x, y] of [
    [140, 20],
    [180, 0],
    [220, 20],
  ]) {
    await page.mouse.move(x, top + y);
  }
  await page.mouse.up();
};

/** As users do who want to enlarge the page, and forget that the pen is on. */
const spreadFingers = async ({page, context}: Phone) => {
  const browser = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...places: number[]) =>
    browser.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: places.map((x, id) => ({x, y: 420, id})),
    });
  // One finger lands and creeps six pixels, enough to look like the start of a stroke, before the
  // second one joins.
  await touch('touchStart', 180);
  for (const x of [178, 176, 174]) {
    await touch('touchMove', x);
  }
  // A finger's id is its place in the list, so the first one stays 0 when the second lands. They
  // end at 114 and 280.
  await touch('touchStart', 174, 220);
  for (const way of [10, 30, 60]) {
    await touch('touchMove', 174 - way, 220 + way);
  }
  await touch('touchEnd');
};

/** The free-hand lines on the open page, in units of the page. */
const strokes = ({page}: Phone) =>
  page
    .locator('polyline')
    .evaluateAll(lines => lines.map(line => line.getAttribute('points') ?? ''));

journey(
  'two people draw on one photo, also after the live connection was away',
  async ({openPhone, control}) => {
    const ann = await openPhone();
    const ben = await openPhone();
    await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
    for (const phone of [ann, ben]) {
      await phone.press(chimney);
      await phone.press('Draw');
    }
    await draw(ann, 400);
    await until(
      () => strokes(ben),
      ({length}) => length === 1,
    );
    await draw(ben, 450);
    for (const phone of [ann, ben]) {
      await until(
        () => strokes(phone),
        ({length}) => length === 2,
      );
    }
    // Sorted, because the phones may hold the same strokes in a different order. The points
    // themselves must be equal.
    const order = async (phone: Phone) => (await strokes(phone)).sort();
    assert.deepEqual(await order(ann), await order(ben));

    await control.stopHub();
    // Drawn while the hub is down, so Ben can't be told at once and has to catch up later. The
    // stroke at 350 then shows that live drawing works again.
    await draw(ann, 500);
    await control.startHub();
    await until(
      () => strokes(ben),
      ({length}) => length === 3,
    );
    await draw(ann, 350);
    await until(
      () => strokes(ben),
      ({length}) => length === 4,
    );
  },
);

journey(
  'a stroke that the service refuses goes away again, with a word',
  async ({openPhone, control}) => {
    const phone = await openPhone();
    await openMedia(phone, 'Ann Berger');
    await phone.press(chimney);
    await phone.press('Draw');
    await control.answerNext({path: '/api/annotation/addAnnotation', status: 500});
    await draw(phone, 400);
    await phone.sees("Can't draw an element");
    // Read once, without waiting: by the time the message shows, the stroke must be gone.
    assert.deepEqual(await strokes(phone), []);
  },
);

journey('who may no longer draw moves the page again', async ({openPhone, control}) => {
  const ann = await openPhone();
  const ben = await openPhone();
  await Promise.all([openMedia(ann, 'Ann Berger'), openMedia(ben, 'Ben Okafor')]);
  await ben.press(chimney);
  await ben.press('Draw');
  await ann.press('Users');
  await ann.press('Menu of Ben Okafor');
  await ann.press('Make Viewer');
  await ann.press('Yes');
  // Wait until the new role has reached Ben's phone. A stroke made earlier would still be sent,
  // and the check for no calls would fail.
  await ben.control('Stop drawing').waitFor({state: 'hidden'});
  await draw(ben, 400);
  const calls = await control.calls();
  assert.deepEqual(
    calls.filter(({path}) => path === '/api/annotation/addAnnotation'),
    [],
  );
});

/** Where the newest stroke begins on the screen. */
const startOfStroke = ({page}: Phone) =>
  page
    .locator('polyline')
    .last()
    .evaluate((line: SVGPolylineElement) => {
      // Turns the line's own units into pixels of the window, whatever the zoom. Rounded, the
      // start reads like "100,400", just as `draw` made it.
      const {x, y} = line.points[0].matrixTransform(line.getScreenCTM() ?? undefined);
      return [Math.round(x), Math.round(y)].join();
    });

journey(
  'a stroke lies under the finger, also on an enlarged page and on a phone that was just turned',
  async ({openPhone}) => {
    const phone = await openPhone();
    await openMedia(phone, 'Ann Berger');
    await phone.press(chimney);
    await phone.press('Draw');
    await draw(phone, 400);
    await until(
      () => startOfStroke(phone),
      start => start === '100,400',
    );
    // The pen is put away for the double click, which is to enlarge the page and not to draw.
    await phone.press('Stop drawing');
    await phone.page.mouse.dblclick(150, 420);
    await phone.press('Draw');
    await draw(phone, 250);
    await until(
      () => startOfStroke(phone),
      start => start === '100,250',
    );
    await phone.page.setViewportSize({width: 844, height: 390});
    // A stroke made before the page has its new width would be measured against the old layout.
    // While there is no such svg, the number is NaN and the waiting goes on.
    await phone.page.waitForFunction(
      () => Number(document.querySelector('svg:has(polyline)')?.getAttribute('width')) > 390,
    );
    await draw(phone, 200);
    await until(
      () => startOfStroke(phone),
      start => start === '100,200',
    );
  },
);

journey('the pen has a colour, and drawings can be hidden', async ({openPhone}) => {
  const phone = await openPhone();
  await openMedia(phone, 'Ann Berger');
  await phone.press(/^Broken tiles/);
  await until(
    () => strokes(phone),
    ({length}) => length > 0,
  );
  // Counted after the first drawings have loaded, since the sum at the end builds on this number.
  const before = (await strokes(phone)).length;
  await phone.press('Hide drawings');
  assert.equal((await strokes(phone)).length, 0);
  // Also brings the hidden drawings back, as the count further down includes them.
  await phone.press('Draw');
  await phone.press('Pen settings');
  await phone.press('Blue');
  await spreadFingers(phone);
  await draw(phone, 400);
  await until(
    () => strokes(phone),
    ({length}) => length > before,
  );
  // The wait above ends at any number beyond `before`. The exact one tells whether the two fingers
  // left a stroke too, which would make it `before + 2`.
  assert.equal((await strokes(phone)).length, before + 1, 'two fingers leave a blot');
  await phone.takePicture('drawing');
  const colors = await phone.page
    .locator('polyline')
    .evaluateAll(lines => lines.map(line => line.getAttribute('stroke')));
  assert.ok(colors.includes('rgba(0,2,249,1)'), String(colors));
});
