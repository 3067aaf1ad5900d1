/*
 * Presses the entries of the side bar and checks where they lead, for Ann, who is offered the
 * sessions of the whole tenant, and for Ben, who isn't. The second journey announces a newer
 * version before it opens the phone, and then follows the entry that offers the update. Links that
 * lead out of the app are checked by what control has noted about them.
 */
import assert from 'node:assert/strict';
import {openDeveloperSettings} from './harness/developerSettings';
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';

journey('the side bar leads to what tenant and rights offer', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  for (const [entry, title] of [
    [/^Notifications/, 'Notifications'],
    ['Calendar', 'Calendar'],
    ['All Inspections', /^Tenant Sessions$|^All Inspections$/],
    ['Inspections', 'Folders'],
  ] as const) {
    // Also the entry of the screen that is in front already leads back to it.
    for (let press = 0; press < 2; press++) {
      await phone.press('Menu');
      await phone.press(entry);
      // "Log out" stands in the side bar, so once it is hidden the side bar has closed and "Menu"
      // can be pressed again.
      await phone.control('Log out').waitFor({state: 'hidden'});
    }
    await phone.sees(title);
  }
  await phone.press('Menu');
  await phone.press('Need Help?');
  const ben = await openPhone();
  await signIn(ben, 'Ben Okafor', 'Highroof Inspections');
  await ben.press('Menu');
  // count() answers at once, without waiting. The side bar must be open before the counts of zero
  // mean anything.
  await ben.control('Log out').waitFor();
  assert.equal(await ben.control('All Inspections').count(), 0);
  assert.equal(await ben.control('New version is available').count(), 0);
  await control.noted('linkOpened');
});

journey('a newer version in the store is one press away', async ({openPhone, control}) => {
  const pageAddress = 'https://store.example/app';
  await control.setStore({version: '99.0.0', pageAddress});
  const phone = await openPhone();
  await openDeveloperSettings(phone);
  await phone.press('Force app update');
  await phone.press('Back');
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press('Menu');
  await phone.press('New version is available');
  assert.deepEqual(await control.noted('linkOpened'), [{url: pageAddress}]);
  await control.setStore({version: '99.0.0', pageAddress: ''});
  // The side bar isn't opened again for this press, so the entry has to be still in reach after
  // the first link.
  await phone.press('New version is available');
  await phone.sees('Something went wrong. Please, open Store and update app.');
});
