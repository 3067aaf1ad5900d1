import {until} from '../journeys/harness/until';
import {phoneJourney} from './harness/journey';

phoneJourney('a new name goes along into another tenant', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('Profile');
  await phone.press('Profile details');
  await phone.fill('First Name', 'Anna');
  await phone.press('Save');
  await phone.sees('Account details changed successfully');
  await phone.press('OK');

  await phone.press('Main');
  await phone.press('Account menu');
  await phone.press('Switch tenant');
  await phone.sees(/^Lakeside/);
  phone.goOffline();
  await phone.press(/^Lakeside/);
  await phone.sees(/^This action is not available in Offline Mode/);
  phone.goOnline();
  await phone.sees('Reconnected');
  await phone.press(/^Lakeside/);
  await phone.sees('Hospitals');
  await phone.sees(/^Anna Berger/);
});

phoneJourney(
  'an account page that is left open doesn’t stand in for the next one',
  async ({phone}) => {
    await phone.signIn('Ann Berger', 'Highroof Inspections');
    const pages: string[] = [];
    phone.device.browse = page => {
      pages.push(page);
      return new Promise(() => undefined);
    };
    await phone.press('Profile');
    await phone.press('Manage account');
    for (const [entry, path] of [
      ['Change password', /ChangePassword/],
      ['Two-factor authentication', /TwoFactorAuthentication/],
      [/^Sign out in the web browser/, /session\/end/],
    ] as const) {
      await phone.press(entry);
      await until(
        async () => pages.join(),
        opened => path.test(opened),
      );
      phone.openApp();
    }
  },
  ['android'],
);
