import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('sign in, close the app, log out', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees(/^Roof survey, Gable Street 4/);
  await phone.restart();
  await phone.sees(/^Roof survey, Gable Street 4/);
  await phone.press('Menu');
  await phone.press('Log out');
  await phone.sees("Let's go");
  await phone.restart();
  await phone.sees("Let's go");
});

phoneJourney('one press leads one screen back', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Profile details');
  await phone.seesNo('Edit avatar');
  await phone.goBack();
  await phone.sees('Edit avatar');
});

phoneJourney(
  'a sign-in that is renewed while the iPhone is locked lasts',
  async ({phone, control}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    phone.leaveApp();
    phone.device.isLocked = true;
    const before = [...phone.device.secrets.values()].map(({value}) => value);
    await control.expireTokens();
    phone.goOffline();
    phone.goOnline();
    await until(
      async () => [...phone.device.secrets.values()].map(({value}) => value),
      now => now.some(value => !before.includes(value)),
    );
    phone.device.isLocked = false;
    await phone.restart();
    await phone.sees('Account menu');
  },
  ['ios'],
);

phoneJourney('a disabled account leaves nothing on the phone', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees(/^Roof survey, Gable Street 4/);
  await control.answerNext({
    path: '/api/account/me',
    status: 403,
    body: 'ProfileDisabled',
    times: 20,
  });
  await phone.restart();
  await phone.sees('Your account has been disabled.');
  await phone.press('OK');
  await phone.sees("Let's go");
  await until(
    async () => [...phone.device.secrets.keys()],
    names => names.length === 0,
  );
});
