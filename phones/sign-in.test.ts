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
