/*
 * Presses through the settings page and checks what outlives a reload, what ends offline mode and
 * what happens to work that still waits for the service. The journeys share only the small helpers
 * below, and each starts on a phone of its own. The steps of a journey build on one another: a
 * wait for a switch settles the page before the next press relies on it.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn, signInByHand} from './harness/signIn';
import {storeWaitingWork} from './harness/storedState';

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

const openSettings = async (phone: Phone) => {
  await phone.press('Account menu');
  await phone.press('Settings');
  await phone.control('Offline mode').waitFor();
};

/**
 * The wanted state is part of the query, so this waits for the switch to reach it and fails by
 * timeout when it never does. A switch that is already there passes at once.
 */
const isSwitch = async (phone: Phone, name: string, isOn: boolean) => {
  await phone.page.getByRole('switch', {name, exact: true, checked: isOn}).waitFor();
};

const choose = async (phone: Phone, field: RegExp, row: string) => {
  await phone.field(field).click();
  await phone.press(row);
};

journey('every setting is still there after a restart', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await openSettings(phone);
  await phone.takePicture('app-settings');
  await choose(phone, /^Storage/, 'Asia');
  await choose(phone, /^Snapshot resolution/, 'VGA (640x480)');
  await phone.press('Use front camera by default');
  await phone.press('Send chat notifications');
  await phone.press('Offline mode');
  await isSwitch(phone, 'Offline mode', true);
  // Read once, without waiting for a change, so it has to follow the wait for offline mode.
  assert.equal(await phone.control('Send chat notifications').isDisabled(), true);

  await phone.page.reload();
  await openSettings(phone);
  await phone.field('Storage, Asia').waitFor();
  await phone.field('Snapshot resolution, VGA (640x480)').waitFor();
  await isSwitch(phone, 'Use front camera by default', true);
  await isSwitch(phone, 'Offline mode', true);
  await phone.takePicture('app-settings-offline');

  // What belongs to the account comes from the service.
  await phone.press('Offline mode');
  await isSwitch(phone, 'Offline mode', false);
  // The press before the reload turned it off, and the value has to be the same now that the app
  // is online.
  await isSwitch(phone, 'Send chat notifications', false);
  // Late, or the switch would be back before anybody has seen it move.
  await control.answerNext({method: 'PUT', path: '/api/account', status: 500, delay: 2000});
  await phone.press('Send chat notifications');
  // The first wait has to fall within the 2000 ms before the refusal; the second one sees the
  // switch go back after the 500.
  await isSwitch(phone, 'Send chat notifications', true);
  await isSwitch(phone, 'Send chat notifications', false);
});

journey('offline mode ends at the switch, and never without a network', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await openSettings(phone);
  await phone.press('Offline mode');
  await isSwitch(phone, 'Offline mode', true);
  await world.control.goOffline();
  await phone.press('Offline mode');
  await phone.sees('You need to have Internet connection to switch Offline Mode off.');
  await phone.press('OK');
  // Chosen, not suffered: the network's return changes nothing.
  await world.control.goOnline();
  await phone.press('Remove backup media data');
  await phone.sees('The backup media has been removed');
  // This would pass at first look just after the network's return, so the removal above gives the
  // app time to change the switch first.
  await isSwitch(phone, 'Offline mode', true);
  await phone.press('Offline mode');
  await isSwitch(phone, 'Offline mode', false);
  await phone.sees('Reconnected');
});

journey('with work waiting, going online and signing out ask first', async ({openPhone}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await storeWaitingWork(phone);
  // A fresh load with the stored work in place: the app then comes up offline without a press on
  // the switch.
  await phone.page.goto('/');
  await openSettings(phone);
  await isSwitch(phone, 'Offline mode', true);
  await phone.press('Offline mode');
  await phone.sees('To return to Online Mode data sync is required.');
  await phone.takePicture('online-question');
  await phone.press('Continue Offline');
  await isSwitch(phone, 'Offline mode', true);
  await phone.press('Offline mode');
  await phone.press('Sync');
  // The service knows no such question: what it refuses still waits for the user's word.
  await phone.press('Postpone');
  // Postponed work no longer holds the app offline, but it isn't gone: logging out below still
  // asks about it.
  await isSwitch(phone, 'Offline mode', false);

  await phone.press('Back');
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.sees(/^Are you sure you want to discard this sync/);
  await phone.takePicture('log-out-question');
  await phone.press('No');
  // The menu is still open after the refusal, so it isn't opened a second time.
  await phone.press('Log out');
  await phone.press('Yes');
  // Nothing of it is left for the next user: with work waiting the app would start offline.
  await signInByHand(phone, 'Ben Okafor', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.sees('Ben Okafor');
  await phone.page.reload();
  await phone.page.getByLabel('Online', {exact: true}).first().waitFor();
});
