import assert from 'node:assert/strict';
import {signedInCaller} from '../service/testing/caller';
import {journey} from './harness/journey';
import {signIn} from './harness/signIn';
import {until} from './harness/until';

const gable = 'Roof survey, Gable Street 4';

journey(
  'a check-in without a network reaches the service once, also after a restart',
  async world => {
    const phone = await world.openPhone();
    await phone.context.setGeolocation({latitude: 52.52, longitude: 13.41});
    await phone.context.grantPermissions(['geolocation']);
    await signIn(phone, 'Ann Berger', 'Highroof Inspections');
    const call = await signedInCaller(new URL(phone.page.url()).origin, 11, 'highroof');
    const markers = async (): Promise<{EventType: number}[]> =>
      (await call('/api/tracking/latest/101')).json();
    const before = (await markers()).length;

    await phone.press(new RegExp(`^${gable}`));
    await phone.control('Check in').waitFor();
    await world.control.goOffline();
    await phone.sees('Disconnected');
    await phone.press('Check in');
    await until(
      () => phone.control('Check out').isEnabled(),
      isEnabled => isEnabled,
    );
    await phone.page.reload();
    await phone.sees(gable);
    await world.control.goOnline();
    const after = await until(markers, ({length}) => length > before);
    assert.equal(after.length, before + 1);

    // The answer to the next one gets lost: it is found there, not posted again.
    await phone.press(new RegExp(`^${gable}`));
    await phone.press('Check out');
    await until(markers, ({length}) => length === before + 2);
  },
);

journey('a map that has no place to show yet stays where it is under a finger', async world => {
  const phone = await world.openPhone();
  await phone.context.grantPermissions(['geolocation']);
  await phone.page.addInitScript(() => {
    // A phone without satellites searches on and on.
    navigator.geolocation.watchPosition = () => 1;
  });
  await phone.page.reload();
  await signIn(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.press(/^Balcony, Elm Row 3/);
  await phone.press('Tracking');
  const {mouse} = phone.page;
  for (let drag = 0; drag < 6; drag += 1) {
    await mouse.move(200, 500);
    await mouse.down();
    await mouse.move(120, 380, {steps: 4});
    await mouse.up();
  }
  // An error of the page would end this journey.
  await phone.page.locator('[aria-label="Map"]:not([inert])').waitFor();
});
