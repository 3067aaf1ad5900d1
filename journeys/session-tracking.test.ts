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
