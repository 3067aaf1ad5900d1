import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import {openDeveloperSettings} from './harness/developerSettings';
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('a developer points the app at another service, and back', async world => {
  const phone = await world.openPhone();
  const address = new URL(phone.page.url()).origin;
  await openDeveloperSettings(phone);
  await phone.press(/^Api/);
  await phone.press(/^Production \(Health\)/);
  await phone.press('Save');
  await phone.sees(`${address}/health`);
  await phone.page.reload();

  const healthCall = phone.page.waitForRequest(`${address}/health/api/account/me`);
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await healthCall;
  await phone.press('Menu');
  await phone.press('Log out');

  // Whoever has the phone next sees where their sign-in would go.
  await phone.sees(/^This phone is set to another server: .*\/health$/);
  await phone.takePicture('other-server');
  await phone.press('Use the usual server');
  await phone.seesNo(/^This phone is set to another server/);
  await openDeveloperSettings(phone);
  await phone.sees(address);
});

journey('a list of services that cannot be drawn can be loaded again', async world => {
  const phone = await world.openPhone();
  await world.control.setRemoteConfig({apiEndpoints: '[null]'});
  await openDeveloperSettings(phone);
  await phone.press(/^Api/);
  await phone.sees('Cannot load api info. Please try later.');
  const trial = {name: 'Trial', apiPath: 'https://trial.example'};
  await world.control.setRemoteConfig({apiEndpoints: JSON.stringify([trial])});
  await phone.press('Retry');
  await phone.press(/^Trial/);
  await phone.press('Save');
  await phone.sees('https://trial.example');
});

journey('a developer picks an identity server and a video bridge', async ({openPhone}) => {
  const phone = await openPhone();
  await openDeveloperSettings(phone);
  await phone.press(/^Identity server/);
  await phone.fill('Identity server', 'https://identity.example');
  await phone.press('Save');
  await phone.press('Set videobridge manually');
  await phone.press(/^Videobridge/);
  await phone.fill('Videobridge', 'bridge.example');
  await phone.press('Save');
  await phone.sees('bridge.example');

  // Calls would go there, too. A link to a session leads past the landing page, so it asks.
  await phone.page.goto('/session/join?token=welcome-ben&subdomain=highroof');
  await phone.sees(/another server: identity\.example, bridge\.example\. Sign in there\?$/);
  await phone.press('No');
  await phone.sees(/another server: identity\.example, bridge\.example$/);
  await openDeveloperSettings(phone);
  await phone.sees('https://identity.example');
  await phone.sees('bridge.example');
  await phone.press('Set videobridge manually');
  await phone.press('Set videobridge manually');
  await phone.sees('Get from config');
});

journey('the log is written while it is wanted, and can be sent', async ({openPhone, control}) => {
  const phone = await openPhone();
  await openDeveloperSettings(phone);
  await phone.press('File logging');
  await phone.press(/^Identity server/);
  await phone.press('Back');
  const saved = phone.page.waitForEvent('download');
  await phone.press('Send feedback');
  const file = await saved;
  assert.match(file.suggestedFilename(), /^vorlanLog_\d{4}(-\d\d){5}\.doc$/);
  const text = readFileSync(await file.path(), 'utf8');
  assert.match(text, /^Logs:\n/);
  assert.match(text, /Navigate: Auth\/ConfigurationSettings\/IdentityServerSettings/);
  await control.noted('fileShared');

  await phone.press('Reset settings');
  await phone.control('Send feedback').waitFor({state: 'hidden'});
});
