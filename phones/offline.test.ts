import {phoneJourney} from './harness/journey';

phoneJourney('the network goes and comes back', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.sees('Online');
  phone.goOffline();
  await phone.sees('Offline');
  await phone.restart();
  await phone.sees('Offline');
  await phone.sees(/^Roof survey, Gable Street 4/);
  phone.goOnline();
  await phone.sees('Online');
});
