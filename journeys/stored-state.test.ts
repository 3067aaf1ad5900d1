/*
 * Checks what of the app's state survives an update, a restart, damage and a second tab. The first
 * journeys sign in, put a prepared state into storage and then open "/" so that the app starts on
 * it. The last two use tabs of one browser context, which share storage, and look at which of them
 * may write to it. In keepsFrontCamera a changed setting serves as proof that the state is really
 * being stored.
 */
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {openIdentityPage, signInByHand} from './harness/signIn';
import {storeWaitingWork, storeWhileClosed} from './harness/storedState';
import {until} from './harness/until';

/**
 * The name differs from "Ann Berger", as whom the phone signs in. Seeing "Ann of old" therefore
 * proves that the old record has been read.
 */
const user = {Id: 1, Name: 'Ann of old', Email: 'ann@highroof.example', TenantId: 1};

const openSettings = async (phone: Phone) => {
  await phone.press('Account menu');
  await phone.press('Settings');
};

/** A setting that is changed is still there after a restart. */
const keepsFrontCamera = async (phone: Phone) => {
  await openSettings(phone);
  // The press toggles the switch, and "checked" is expected after the reload. The setting must
  // therefore be off when this is called, as it would otherwise be turned off.
  await phone.press('Use front camera by default');
  await phone.press('Back');
  await phone.page.reload();
  await openSettings(phone);
  const frontCamera = {name: 'Use front camera by default', checked: true};
  await phone.page.getByRole('switch', frontCamera).waitFor();
};

// Both versions go through the same steps, each in a journey of its own, so a failure names the
// version.
for (const version of [14, 37]) {
  journey(`an update from version ${version} keeps the user's place`, async world => {
    const phone = await world.openPhone();
    await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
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

    // The second start has to find the user as well, after the first has dealt with the old
    // record.
    await phone.page.reload();
    await phone.sees('Ann of old');
    // The old record goes once the new one is safe.
    await until(
      () => phone.page.evaluate(() => localStorage.getItem('persist-root')),
      record => record === null,
    );
  });
}

journey('a restart in the middle of work loses none of it', async world => {
  const phone = await world.openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await keepsFrontCamera(phone);

  await storeWaitingWork(phone);
  await phone.page.goto('/');
  await openSettings(phone);
  // The app starts twice on the waiting work. A first start that read the work but didn't keep it
  // would only be noticed at the second.
  await phone.page.reload();
  await openSettings(phone);
  // Going back online is refused until the data is synchronised, which shows that the work is
  // still waiting.
  await phone.press('Offline mode');
  await phone.sees('To return to Online Mode data sync is required.');
});

journey('a damaged state ends on the landing screen, ready for a new sign-in', async world => {
  const phone = await world.openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  // The record written here names a part "1", but only the root entry is handed over with it.
  await storeWhileClosed(phone, {entries: {root: '{"version":38,"kind":"record","parts":["1"]}'}});
  await phone.page.goto('/');
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: 'Continue'}).click();
  // A crash report brings the latest lines of the log along.
  await world.control.answerNext({path: '/api/config/sessionApprovalSettings', status: 500});
  await phone.press(/^Highroof Inspections/);
  await phone.control('Account menu').waitFor();
  // The report may arrive after the screen is ready, so the notes are fetched again every 100 ms.
  // As one string they can be searched without knowing where in a report the line stands.
  const reports = async () => JSON.stringify(await world.control.notes());
  while (!/The stored state can't be used, the app starts without it/.test(await reports())) {
    await phone.page.waitForTimeout(100);
  }
});

journey('a second tab leaves the state of the first alone', async world => {
  const phone = await world.openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  const secondTab = await phone.context.newPage();
  await secondTab.goto('/');
  // The second tab shows the landing screen although the first is signed in. The reload below then
  // proves that this signed-out state hasn't been written over that of the first.
  await secondTab.getByRole('button', {name: "Let's go"}).waitFor();
  await phone.page.reload();
  await phone.control('Account menu').waitFor();
});

journey('what is done in a second tab is kept once the first is closed', async world => {
  const phone = await world.openPhone();
  // The phone's own page leaves the app first, so that the new tab is the one that opens it
  // earlier and becomes the owner.
  await phone.page.goto('about:blank');
  const firstTab = await phone.context.newPage();
  await firstTab.goto('/');
  await firstTab.getByRole('button', {name: "Let's go"}).waitFor();
  await phone.page.goto('/');
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  // Web Locks are shared by the tabs of an origin, and clientId tells which of them holds the
  // lock. Without a held lock the result is undefined.
  const getOwner = () =>
    phone.page.evaluate(async () => (await navigator.locks.query()).held?.[0]?.clientId);
  const firstOwner = await getOwner();
  await firstTab.close();
  // Between the closing of the first tab and the takeover there may be no owner at all, so
  // undefined isn't accepted as a change. Only after the takeover is the setting changed that has
  // to survive the reload.
  await until(getOwner, owner => owner !== undefined && owner !== firstOwner);
  await keepsFrontCamera(phone);
});
