import assert from 'node:assert/strict';
import type {Locator} from 'playwright-core';
import {signedInCaller} from '../service/testing/caller';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const churchTower = 112;

/** What the dot in the header says. */
const dot = ({page}: Phone, state: 'Online' | 'Offline' | 'Connecting') =>
  page.getByLabel(state, {exact: true}).filter({visible: true}).first();

const passTimeUntil = async ({page}: Phone, shown: Locator) => {
  while (!(await shown.isVisible())) {
    await page.clock.runFor(5_000);
    await page.waitForTimeout(50);
  }
};

/** Somebody else renames a session that Ann sees, in a browser of their own. */
const openOtherBrowser = async ({page}: Phone) => {
  const call = await signedInCaller(new URL(page.url()).origin, 12, 'highroof');
  return async (description: string) => {
    const {status, text} = await call('/api/contents/updatecontentname', {
      method: 'POST',
      body: {contentId: churchTower, description},
    });
    assert.equal(status, 200, text);
  };
};

journey('after a minute without a network, what others did meanwhile appears', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const rename = await openOtherBrowser(phone);
  await rename('Church tower, before');
  await phone.sees('Church tower, before');

  await phone.page.clock.install();
  await phone.context.setOffline(true);
  await dot(phone, 'Offline').waitFor();
  await rename('Church tower, meanwhile');
  await phone.page.clock.runFor(60_000);
  await phone.sees('Church tower, before');
  await phone.context.setOffline(false);
  await phone.sees('Church tower, meanwhile');
  await rename('Church tower, afterwards');
  await phone.sees('Church tower, afterwards');
});

journey('an app that has lost the hub for good finds it again by itself', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const rename = await openOtherBrowser(phone);
  await dot(phone, 'Online').waitFor();

  await phone.page.clock.install();
  await world.control.stopHub();
  // The hub's library tries again for a while, and then gives up.
  await passTimeUntil(phone, dot(phone, 'Connecting'));
  await rename('Church tower, meanwhile');
  await world.control.startHub();
  await passTimeUntil(phone, dot(phone, 'Online'));
  await phone.sees('Church tower, meanwhile');
  await rename('Church tower, afterwards');
  await phone.sees('Church tower, afterwards');
});
