import {phoneJourney} from './harness/journey';

phoneJourney('a new session gets its name from the tenant’s questions', async ({phone}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press('New session');
  await phone.fill('Site', 'Harbour');
  await phone.fill('Berth', '12');
  await phone.press(/^Kind of visit/);
  await phone.press('Audit');
  await phone.press('Gutter');
  await phone.press('Create session');
  await phone.sees('Harbour_Audit_Gutter_12');
});
