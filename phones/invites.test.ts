import assert from 'node:assert/strict';
import {phoneJourney} from './harness/journey';

phoneJourney('people are invited by name, mail and phone number', async ({phone, control}) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Users');
  await phone.press('Invite users');
  for (const [typed, found] of [
    ['gus', 'Gus Lindqvist'],
    ['Nils.Neumann@example.com', 'Nils.Neumann@example.com'],
    ['4917612345678', '4917612345678'],
  ]) {
    await phone.fill('Search name or email', typed);
    await phone.press(found);
  }
  await phone.press('Send invites');
  await phone.press('OK');
  assert.deepEqual(
    (await control.messages()).map(({kind, to}) => [kind, to]),
    [
      ['mail', 'gus.lindqvist@example.com'],
      ['mail', 'nils.neumann@example.com'],
      ['sms', '4917612345678'],
    ],
  );
  await phone.press('Invited users');
  await phone.sees('4917612345678');
});
