/*
 * Checks how the app moves between online and offline: at its start, while it runs, with slow or
 * failing answers, and with work waiting to be sent. The journeys sign in first, except the one
 * about a first start, then disturb the network, the service, the hub or the tokens through the
 * control, and wait for the "Offline" or "Online" sign. Trouble meant for a start or a return is
 * set up beforehand, since the app meets it right at that moment.
 */
import assert from 'node:assert/strict';
import {setTimeout as pause} from 'node:timers/promises';
import type {Control} from './harness/control';
import {isShown} from './harness/isShown';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signIn} from './harness/signIn';
import {storeWaitingWork} from './harness/storedState';

const signInAnn = (phone: Phone) => signIn(phone, 'Ann Berger', 'Highroof Inspections');

/** A page that has just started is told of the network a little later: before that it would miss it. */
const loseNetworkForAMoment = async (control: Control) => {
  // The list stays empty until the page has made itself known. Asking again after 50 ms keeps the
  // loss from happening before anybody listens.
  while ((await control.devices()).length === 0) {
    await new Promise(resolve => setTimeout(resolve, 50));
  }
  await control.goOffline();
  await control.goOnline();
};

journey('a first start without a network says so when it matters', async ({openPhone, control}) => {
  // The network goes before the page is opened, so this start never had one. The failure is
  // expected at the press of "Let's go".
  await control.goOffline();
  const phone = await openPhone();
  await phone.press("Let's go");
  await phone.sees('Failed to sign in');
  await phone.press('OK');
  await control.goOnline();
  await signInAnn(phone);
});

journey('a signed-in start without a network goes online later', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await control.goOffline();
  // The reload makes this a start without a network, though the user is signed in already. The
  // name in the menu has to appear all the same.
  await phone.page.reload();
  await isShown(phone, 'Offline');
  await phone.press('Menu');
  await phone.sees('Ann Berger');
  await control.goOnline();
  await isShown(phone, 'Online');
});

journey('a start while the service is out of order needs no second one', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  // Two pings fail, which is enough to show "Offline". The app then has to try again by itself, as
  // nothing reloads the page a second time.
  await world.control.answerNext({path: '/api/account/pingApi', status: 503, times: 2});
  await phone.page.reload();
  await isShown(phone, 'Offline');
  await isShown(phone, 'Online');
});

journey('a network that swallows every call starts the app offline', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  // Holds back the answers to three calls for a minute, so the app has to give up waiting by
  // itself. Forgetting the prepared answers later is what lets it go online.
  for (const path of ['/api/account/pingApi', '/api/account/me', '/api/policies/needsUpdate']) {
    await world.control.answerNext({path, status: 200, delay: 60_000});
  }
  await phone.page.reload();
  await isShown(phone, 'Offline');
  await world.control.forgetAnswers();
  await isShown(phone, 'Online');
});

journey('a network that is always slow ends offline mode all the same', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  const path = '/api/account/pingApi';
  // The answers are good but take six seconds, and with 100 of them prepared no quick ping slips
  // in between. Being slow may delay "Online" but not prevent it.
  await world.control.answerNext({path, status: 200, delay: 6_000, times: 100});
  await phone.page.reload();
  await isShown(phone, 'Offline');
  await isShown(phone, 'Online');
});

journey('a slow start after a break stays online', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await isShown(phone, 'Online');
  // Expired tokens make the slow start harder still: the saved ones no longer do, and calls to the
  // identity service are held up like the others.
  await control.expireTokens();
  await phone.page.route(/\/(?:api|identity)\//, async route => {
    await pause(2_000);
    // Continuing fails when the page has dropped the request during the pause, for example at a
    // reload. Uncaught, that would break the journey for no reason of its own.
    await route.continue().catch(() => undefined);
  });
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
  await isShown(phone, 'Online');
  // Counts at once instead of waiting, after "Online" has been seen. The exact match leaves out
  // longer labels that merely contain the word.
  assert.equal(await phone.page.getByLabel('Offline', {exact: true}).count(), 0);
});

journey('a sign-in that is refused at work leads to the sign-in and says why', async world => {
  const phone = await world.openPhone();
  await signInAnn(phone);
  await isShown(phone, 'Online');
  // Both are needed: the expired token forces a renewal, and the renewal is refused. Deleting the
  // avatar is then the work that runs into it.
  await world.control.refuseRefresh();
  await world.control.expireTokens();
  await phone.press('Profile');
  await phone.press('Edit avatar');
  await phone.press('Delete');
  await phone.press('Yes');
  await phone.sees('The authentication session has expired. Please, sign in again');
  await phone.press('OK');
  await phone.control("Let's go").waitFor();
});

journey('the network goes and comes back', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await isShown(phone, 'Online');
  await control.goOffline();
  await isShown(phone, 'Offline');
  await control.goOnline();
  await isShown(phone, 'Online');
});

journey('with waiting work the user decides to stay offline', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  // Comes after the sign-in and before the page is opened anew, so that the app finds the work at
  // its next start.
  await storeWaitingWork(phone);
  await phone.page.goto('/');
  // The network is there all the time: it is the user who decides.
  await isShown(phone, 'Offline');
  // The question comes up when the network returns, so it has to be lost first, if only for a
  // moment.
  await loseNetworkForAMoment(control);
  await phone.sees('Connection Restored');
  await phone.takePicture('offline-question');
  await phone.press('Continue Offline');
  await isShown(phone, 'Offline');
});

journey('a returning network sends waiting work at "Sync"', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await storeWaitingWork(phone);
  await phone.page.goto('/');
  await isShown(phone, 'Offline');
  await loseNetworkForAMoment(control);
  await phone.press('Sync');
  await isShown(phone, 'Online');
});

// Runs the same return twice. With a path, one call to the service fails with 500; without one,
// the service answers and only the hub is down.
for (const [name, trouble] of [
  ['the service', '/api/account/me'],
  ['the hub alone', undefined],
] as const) {
  journey(`trouble of ${name} on return signs nobody out`, async ({openPhone, control}) => {
    const phone = await openPhone();
    await signInAnn(phone);
    await control.goOffline();
    await isShown(phone, 'Offline');
    if (trouble) {
      await control.answerNext({path: trouble, status: 500});
    } else {
      await control.stopHub();
    }
    await control.goOnline();
    await phone.sees(/^The service has a problem/);
    // Done in both cases, although the first never stopped the hub. "Online" then shows that the
    // user is still signed in.
    await control.startHub();
    await isShown(phone, 'Online');
  });
}

journey('a refused sign-in on return asks for a new one', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInAnn(phone);
  await control.goOffline();
  await isShown(phone, 'Offline');
  // Set while the app is offline, so that the refusal meets it on its return and not earlier.
  await control.refuseRefresh();
  await control.expireTokens();
  await control.goOnline();
  await phone.sees('The authentication session has expired. Please, sign in again');
  await phone.press('OK');
  await phone.control("Let's go").waitFor();
});
