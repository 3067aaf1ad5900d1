import {phoneJourney} from './harness/journey';

const gable = /^Roof survey, Gable Street 4, /;

phoneJourney('a session is open online and from the phone, and back closes it', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(gable);
  await phone.press('Tracking');
  await phone.press('Enable map');
  await phone.press('Check in');
  await phone.press('More');
  await phone.press('Metadata');
  await phone.sees('Row 1');
  phone.goBack();
  await phone.press(gable);
  await phone.press('Tracking');
  await phone.press('Check out');
  phone.goOffline();
  await phone.sees('Offline');
  phone.goBack();
  await phone.press(gable);
  await phone.press('More');
  await phone.press('Settings');
  await phone.sees('Use front camera by default');
});
