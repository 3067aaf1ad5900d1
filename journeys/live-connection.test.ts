/*
 * Cuts the live connection in three ways and checks that nothing is lost: the phone's whole
 * network, the hub for everybody, and the hub for one phone whose requests still go through. In
 * the first two, a second caller renames a session meanwhile and Ann's list has to catch up. In
 * the third, Ann makes the changes herself, and her phone has to tell the others once it is
 * connected again.
 */
import assert from 'node:assert/strict';
import type {Locator, WebSocketRoute} from 'playwright-core';
import {signedInCaller} from '../service/testing/caller';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const churchTower = 112;

/** What the dot in the header says. */
const dot = ({page}: Phone, state: 'Online' | 'Offline' | 'Connecting') =>
  page.getByLabel(state, {exact: true}).filter({visible: true}).first();

/**
 * Needs `page.clock.install()` first. Each round lets five seconds of the page's timers run, then
 * waits 50 real milliseconds, because answers from the network don't follow the page's clock.
 */
const passTimeUntil = async ({page}: Phone, shown: Locator) => {
  while (!(await shown.isVisible())) {
    await page.clock.runFor(5_000);
    await page.waitForTimeout(50);
  }
};

/** Somebody else renames a session that Ann sees, in a browser of their own. */
const openOtherBrowser = async ({page}: Phone) => {
  // These requests don't come from Ann's page, so they work while her phone is offline.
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
  // Shows that renames arrive live before the network is cut; otherwise the old name later on
  // would prove nothing.
  await rename('Church tower, before');
  await phone.sees('Church tower, before');

  await phone.page.clock.install();
  await phone.context.setOffline(true);
  await dot(phone, 'Offline').waitFor();
  await rename('Church tower, meanwhile');
  // A minute of the page's time passes at once, with the timers that fall due in it.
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
  // With the hub down no event can carry this name to the phone, so the app has to fetch it after
  // reconnecting. The rename after that tests the live path again.
  await rename('Church tower, meanwhile');
  await world.control.startHub();
  await passTimeUntil(phone, dot(phone, 'Online'));
  await phone.sees('Church tower, meanwhile');
  await rename('Church tower, afterwards');
  await phone.sees('Church tower, afterwards');
});

/** A proxy that ends this phone's hub connection and takes no new one, while its requests go through. */
const putProxyBefore = async ({context, page}: Phone) => {
  const sockets: WebSocketRoute[] = [];
  let isGone = false;
  // Catches sockets that are opened from now on, not one that is already open, hence the reload
  // below.
  await context.routeWebSocket(/vorlan/, socket => {
    if (isGone) {
      socket.close();
    } else {
      socket.connectToServer();
      sockets.push(socket);
    }
  });
  await page.reload();
  return async (isHubGone: boolean) => {
    // Set before the sockets close, so that an immediate attempt to reconnect is turned away as
    // well. `splice(0)` empties the list, and none is closed twice. With `false` nothing is
    // reopened here: the phone has to connect by itself.
    isGone = isHubGone;
    if (isGone) {
      await Promise.all(sockets.splice(0).map(socket => socket.close()));
    }
  };
};

journey('others learn what happened while only one phone had lost the hub', async world => {
  const [ann, ben] = [await world.openPhone(), await world.openPhone()];
  const setHubGone = await putProxyBefore(ann);
  for (const [phone, name] of [
    [ann, 'Ann Berger'],
    [ben, 'Ben Okafor'],
  ] as const) {
    await signIn(phone, name, 'Highroof Inspections');
    await phone.press(/^Roof survey, Gable Street 4, /);
    await phone.press('Checklists');
  }
  await ann.press('Attach checklist');
  await ann.press('Attach Handover to the owner');
  await ben.sees('Handover to the owner');

  await setHubGone(true);
  await ann.press('Menu of Handover to the owner');
  await ann.press('Detach');
  await ann.press('Yes');
  await ann.seesNo('Handover to the owner');
  await ann.press('Users');
  await ann.press('Menu of Ben Okafor');
  await ann.press('Remove User');
  await ann.press('Yes');
  await ann.seesNo('Ben Okafor');
  // Ben still sees the checklist although Ann has detached it: her requests went through, but
  // nobody has told his phone.
  await ben.sees('Handover to the owner');
  await setHubGone(false);
  // Ben has been removed, so he lands outside the session. Waiting for that first makes sure that
  // the calls read next have been made.
  await ben.control('Account menu').waitFor();
  const told = (await world.control.calls()).filter(
    ({method, user}) => method === 'HUB' && user === 'Ann Berger',
  );
  // Ann's phone joins the session again and then reports what it owes, in the order in which she
  // did it.
  assert.deepEqual(
    told.slice(-3).map(({path, status}) => `${path} ${status}`),
    ['JoinContent 200', 'DetachForm 200', 'RemoveUserFromContent 200'],
  );
});
