import assert from 'node:assert/strict';
import {phoneJourney} from './harness/journey';
import type {Phone} from './harness/phone';

const openInvitation = async (phone: Phone) => {
  await phone.signIn('Ann Berger', 'Highroof Inspections');
  await phone.press(/^Roof survey, Gable Street 4, /);
  await phone.press('Users');
  await phone.press('Invite users');
};

phoneJourney('people are invited by name, mail and phone number', async ({phone, control}) => {
  await openInvitation(phone);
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

phoneJourney(
  'whoever is taken out of a session with two pages open over it goes on in the list',
  async ({phone, control}) => {
    await openInvitation(phone);
    await phone.press('Settings of new invitations');
    await phone.sees('Invite settings');
    await control.removeFromSession(101, 11);
    await phone.seesNo('Invite settings');
    await phone.press(/^Chimney, /);
    await phone.sees('Users');
  },
);

phoneJourney(
  'an invitation is saved while its user looks at the periods: both pages close',
  async ({phone, control}) => {
    await openInvitation(phone);
    await phone.fill('Search name or email', 'gus');
    await phone.press('Gus Lindqvist');
    await phone.press('Send invites');
    await phone.press('OK');
    await phone.press('Invited users');
    await phone.press('Menu of Gus Lindqvist');
    await phone.press('Edit');
    await phone.press('Invite expiration');
    await control.answerNext({method: 'put', path: '/api/invites/', status: 200, delay: 2000});
    await phone.press('Save');
    await phone.press('Period, Day');
    await phone.sees('Hour');
    await phone.seesNo('Invite settings');
    await phone.press('Menu of Gus Lindqvist');
  },
);
