import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import {openIdentityPage, signIn} from './harness/signIn';
import {storeWhileClosed} from './harness/storedState';

const user = {Id: 1, Name: 'Ann of old', Email: 'ann@highroof.example', TenantId: 1};

for (const version of [14, 37]) {
  journey(`an update from version ${version} keeps the user's place`, async world => {
    const phone = await world.openPhone();
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    const appSettings = {
      isLoggedIn: true,
      lastAuthInfoUpdate: '2026-05-04T09:30:00.000Z',
      tenantSettings: {tenantName: 'Highroof Inspections'},
    };
    await storeWhileClosed(phone, {oldRecord: {version, appSettings, currentUser: user}});
    // Without a network there is nothing but the stored state to show.
    await world.control.goOffline();
    await phone.page.goto('/');
    await phone.sees('Ann of old');

    await phone.page.reload();
    await phone.sees('Ann of old');
    assert.equal(await phone.page.evaluate(() => localStorage.getItem('persist-root')), null);
  });
}

journey('a damaged state ends on the landing screen, ready for a new sign-in', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await storeWhileClosed(phone, {entries: {root: '{"version":38,"kind":"record","parts":["1"]}'}});
  await phone.page.goto('/');
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: 'Continue'}).click();
  await phone.press(/^Highroof Inspections/);
  await phone.control('Account menu').waitFor();
});

journey('a second tab leaves the state of the first alone', async world => {
  const phone = await world.openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  const secondTab = await phone.context.newPage();
  await secondTab.goto('/');
  await secondTab.getByRole('button', {name: "Let's go"}).waitFor();
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
});
