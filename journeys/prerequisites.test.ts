/*
 * Covers what can stand between the sign-in and the app: policies to accept, a build that is too
 * old, and maintenance. The journeys prepare the service's answers or the remote configuration,
 * sign in or reload, and then look either for the obstacle or for "Account menu", the sign that
 * the app is open. Limits are set relative to the build number in package.json, so most of them
 * move along with it.
 */
import assert from 'node:assert/strict';
import app from '../package.json';
import {openDeveloperSettings} from './harness/developerSettings';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {openIdentityPage, signInByHand} from './harness/signIn';

const installedBuild = app.buildNumber;

/** Up to the page that stands before the app. */
const signInToGate = async (phone: Phone, person: string, tenant: string) => {
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: new RegExp(`^${person}`)}).click();
  await phone.press(new RegExp(`^${tenant}`));
};

journey('who has policies to accept reads them and agrees first', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInToGate(phone, 'Tuan', 'Highroof Inspections');
  await phone.sees('Privacy policy');
  await phone.sees('Updated');
  // Going back must not get round the policies: the next step still finds "Next" on the first of
  // them.
  await control.pressBack();
  // A double tap turns one page.
  await phone.control('Next').dblclick();
  await phone.sees('Terms of use');
  // "Updated" marks the first policy and not this one, so its absence shows that the page has
  // really turned.
  await phone.seesNo('Updated');
  await phone.press('Previous');
  await phone.sees('Privacy policy');
  await phone.press('Next');
  await phone.press('Next');
  await phone.sees('Recording of calls');

  // Fails one acceptance only. The last policy has to stay open, so that the second press can
  // succeed without reading everything again.
  await control.answerNext({path: '/api/policies/accept', status: 500});
  await phone.press('Accept');
  await phone.sees('Your consent was not saved');
  await phone.press('OK');
  await phone.sees('Recording of calls');

  await phone.press('Accept');
  await phone.control('Account menu').waitFor();
  // A new start shows that the consent was kept by more than the running page.
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
  await phone.seesNo('Privacy policy');
});

journey('who denies a policy is signed out', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInToGate(phone, 'Tuan', 'Harbour Home Care');
  await phone.sees('Care and privacy');
  await phone.press('Deny');
  await phone.control("Let's go").waitFor();
  // Looks through the calls made so far: leaving by "Deny" must not have sent an acceptance on the
  // way.
  const calls = await control.calls();
  assert.ok(!calls.some(({path}) => path === '/api/policies/accept'));
});

journey('policies that do not come keep nobody from work', async ({openPhone, control}) => {
  const phone = await openPhone();
  // Prepared before the sign-in, since the policies are asked for right after it.
  await control.answerNext({path: '/api/policies/latestPolicies', status: 500});
  await signInToGate(phone, 'Tuan', 'Highroof Inspections');
  await phone.control('Account menu').waitFor();
});

journey('a build that is too old leads to the store only', async ({openPhone, control}) => {
  // One above the installed build makes this build too old by the smallest step. Set to the
  // installed number itself further down, the limit lets it in.
  await control.setRemoteConfig({minimumActiveBuildVersion: installedBuild + 1});
  const phone = await openPhone();
  await openDeveloperSettings(phone);
  await phone.press('Force app update');
  await phone.press('Back');
  await signInToGate(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.sees('A new version is available');
  // Neither going back nor a visit to the store may open the app, so the same message is expected
  // again after both.
  await control.pressBack();
  await phone.press('Update now');
  await phone.sees('A new version is available');
  await control.noted('linkOpened');

  await control.setRemoteConfig({minimumActiveBuildVersion: installedBuild});
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
});

journey('a build given up meanwhile is told when the network returns', async world => {
  const {openPhone, control} = world;
  const phone = await openPhone();
  await openDeveloperSettings(phone);
  await phone.press('Force app update');
  await phone.press('Back');
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  // Changed while the app is already open. "Disconnected" is awaited before the network returns,
  // so that there is a real return at which the app can notice.
  await control.setRemoteConfig({minimumActiveBuildVersion: installedBuild + 1});
  await control.goOffline();
  await phone.sees('Disconnected');
  await control.goOnline();
  await phone.sees('A new version is available');
});

journey('maintenance begins and ends with a start of the app', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  // Both ends of the range are the installed build, so maintenance concerns this build and no
  // other.
  const maintenance = {
    minimumActiveBuildVersion: installedBuild,
    maximumActiveBuildVersion: installedBuild,
    maintenanceMessage: 'We are back at noon.',
    isUpdateButtonEnabled: true,
  };
  // The value is a JSON text inside the configuration, not a nested object.
  await control.setRemoteConfig({maintenanceStatus: JSON.stringify(maintenance)});
  await phone.page.reload();
  await phone.sees('We are back at noon.');
  await phone.control('Update now').waitFor();

  // Only the upper end changes, to 511. The journey counts on the installed build lying above it,
  // so that the range no longer covers it.
  await control.setRemoteConfig({
    maintenanceStatus: JSON.stringify({...maintenance, maximumActiveBuildVersion: 511}),
  });
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
});
