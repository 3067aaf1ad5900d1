import assert from 'node:assert/strict';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

const annsTopics = [btoa('ann.berger@example.com').replace(/=+$/, ''), '11'];

/** A phone listens a moment after it has started. */
const topicsAre = async ({page}: Phone, control: Control, topics: string[]) => {
  for (let left = 50; ; left -= 1) {
    const [phone] = await control.devices();
    try {
      assert.deepEqual(phone?.topics, topics);
      return;
    } catch (error) {
      if (left === 0) {
        throw error;
      }
      await page.waitForTimeout(100);
    }
  }
};

const invitationElsewhere = {
  messageId: '1',
  title: 'Invitation',
  data: {Type: 'Invite', InviteId: '501', TenantSubdomain: 'harbourcare'},
};
const refusal =
  'You are currently logged in to a highroof tenant. To access harbourcare please switch tenant.';

journey('pushes reach the phone only while their user is signed in', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(phone, world.control, annsTopics);
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.control("Let's go").waitFor();
  await topicsAre(phone, world.control, []);
});

journey('a pressed push is followed, also when it starts the app', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(phone, world.control, annsTopics);
  for (const how of ['opened', 'started'] as const) {
    await world.control.push({topic: '11', message: invitationElsewhere, how});
    await phone.sees(refusal);
    await phone.press('OK');
  }
});

journey('what offline mode or an unknown link keeps away is said', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await topicsAre(phone, world.control, annsTopics);
  await world.control.openLink(new URL('/somewhere?sessionId=103', phone.page.url()).href);
  await phone.sees('This action is not supported');
  await phone.press('OK');

  await world.control.goOffline();
  await phone.sees('Disconnected');
  await world.control.openLink(new URL('/whiteboard/plugin?sessionId=103', phone.page.url()).href);
  await phone.sees('Link is not available');
});
