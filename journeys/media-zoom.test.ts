/*
 * A photo and a plan are enlarged with two fingers, brought back with a double click and looked at
 * with the screen turned. Success is judged by the width at which the picture is drawn, which is
 * polled because the change takes a moment. The picture must first fill the screen, so that the
 * enlargement is measured from a known width.
 */
import assert from 'node:assert/strict';
import type {Locator} from 'playwright-core';
import {journey} from './harness/journey';
import {openMedia} from './harness/openMedia';
import type {Phone} from './harness/phone';
import {until} from './harness/until';

const upright = {width: 390, height: 844};
const sideways = {width: 844, height: 390};

/** Two fingers, side by side around a point, move to four times their distance. */
const spreadFingers = async ({context, page}: Phone, x: number, y: number) => {
  // Playwright's own touchscreen can only tap, so the fingers are sent through the browser's
  // debugging protocol, which Chromium offers.
  const screen = await context.newCDPSession(page);
  // Each finger lies the given distance from the middle. Left out, as at the end, it gives an
  // empty list, which means that both are lifted.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', distance?: number) =>
    screen.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: distance ? [-distance, distance].map((far, id) => ({x: x + far, y, id})) : [],
    });
  await touch('touchStart', 25);
  // The fingers start 25 to each side, so 50 apart, and end at 100, so 200 apart. The small steps
  // between make it a movement and not a leap.
  for (let distance = 30; distance <= 100; distance += 5) {
    await touch('touchMove', distance);
  }
  await touch('touchEnd');
};

/**
 * A picture that isn't drawn has no box and counts as 0 wide, so the waits below simply go on.
 */
const widthOf = async (picture: Locator) => (await picture.boundingBox())?.width ?? 0;

/** Only after a little way does their spreading count, so it isn't four times exactly. */
const isEnlarged = (picture: Locator, before: number) =>
  until(
    () => widthOf(picture),
    width => width > before * 1.5 && width < before * 4.5,
  );

/**
 * Less than two pixels of difference are allowed for rounding: for 390, a width of 391.5 passes
 * and 392 doesn't.
 */
const fills = (picture: Locator, width: number) =>
  until(
    () => widthOf(picture),
    shown => Math.abs(shown - width) < 2,
  );

journey('a photo and a plan can be looked at closely, also sideways', async ({openPhone}) => {
  const phone = await openPhone();
  const {page} = phone;
  await openMedia(phone, 'Ann Berger');
  await phone.press(/^Broken tiles/);
  const photo = page.getByRole('img', {name: 'Broken tiles'}).filter({visible: true}).last();
  await fills(photo, 390);
  await spreadFingers(phone, 200, 420);
  await isEnlarged(photo, 390);
  await phone.takePicture('photo-enlarged');
  await page.mouse.dblclick(200, 420);
  await fills(photo, 390);
  await page.setViewportSize(sideways);
  // Sideways the height is the limit: the photo is 1200 by 900, so at 390 high it is 390 × 4 / 3 =
  // 520 wide.
  await fills(photo, 520);
  await phone.takePicture('photo-sideways');
  await page.setViewportSize(upright);
  await phone.press('Close page');

  await phone
    .control(/^Plan of the roof/)
    .first()
    .click();
  const plan = page.getByRole('img', {name: 'Page 1 of 3'});
  await plan.locator('canvas').waitFor();
  await spreadFingers(phone, 200, 200);
  await isEnlarged(plan, 390);
  await phone.takePicture('plan-enlarged');
  await page.mouse.dblclick(200, 420);
  await fills(plan, 390);
  await page.setViewportSize(sideways);
  const close = await phone.control('Close page').boundingBox();
  await until(
    () => plan.boundingBox(),
    box => (box?.width ?? 0) > 390,
  );
  // The left edge of the plan may not lie before the right edge of the button, or the plan would
  // cover the way out or be covered by it.
  assert.ok(((await plan.boundingBox())?.x ?? 0) >= (close?.x ?? 0) + (close?.width ?? 0));
  await phone.takePicture('plan-sideways');
});
