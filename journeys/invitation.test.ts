/*
 * Follows links into the app for people who are new, signed in as somebody else, or signed in with
 * tokens that have run out. Most journeys share one path: refuse windows, open the link, continue
 * as a person, then look behind the session to see who is signed in. Others cancel, meet a
 * failure, or begin with Ann sending the invitations whose links are then opened on two further
 * phones.
 */
import assert from 'node:assert/strict';
import type {Page} from 'playwright-core';
import type {Control} from './harness/control';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {refuseWindows, signIn, signInByHand} from './harness/signIn';

/**
 * Without a host: `goto` completes it by itself, while `openLink` is given a whole address, built
 * from the page's own.
 */
const invitation = '/session/join?token=welcome-ben&subdomain=highroof';

/**
 * Takes "Ben Okafor", "Continue as Ben Okafor" or a bare "Continue". The `$` belongs to the bare
 * word alone, so "Continue as Ann Berger" doesn't match when Ben is wanted.
 */
const continueAs = (page: Page, person: string) =>
  page.getByRole('button', {name: new RegExp(`^((Continue as )?${person}|Continue$)`)}).click();

/** The link's session opens; behind it stands the app of whoever has signed in. */
const seesSessionOf = async (phone: Phone, control: Control, person: string) => {
  // The session must be open before the step back, or that step would start from the sign-in
  // instead.
  await phone.control('Media').waitFor();
  await control.pressBack();
  await phone.press('Menu');
  await phone.sees(person);
};

journey('an invitation signs in somebody who is new here', async ({openPhone, control}) => {
  const phone = await openPhone();
  // With windows refused, the buttons to sign in are looked for in the page itself. This has to be
  // set before the link opens.
  await refuseWindows(phone);
  await phone.page.goto(invitation);
  await continueAs(phone.page, 'Ben Okafor');
  await seesSessionOf(phone, control, 'Ben Okafor');
  const calls = await control.calls();
  // The session alone doesn't show how Ben got in; this call shows that the invitation itself
  // completed the sign-in.
  assert.ok(calls.some(({path}) => path === '/api/account/completeLoginViaInvite'));
});

journey('an invitation signs somebody else out first', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await refuseWindows(phone);
  await control.openLink(new URL(invitation, phone.page.url()).href);
  await phone.press('Yes');
  await continueAs(phone.page, 'Ben Okafor');
  await seesSessionOf(phone, control, 'Ben Okafor');
});

journey('an invitation needs no other sign-in first', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  // Refused before the tokens expire, so that no refresh can slip in between. Expired tokens alone
  // could be renewed unnoticed, and Ann would still be signed in.
  await control.refuseRefresh();
  await control.expireTokens();
  await refuseWindows(phone);
  await phone.page.goto(invitation);
  await continueAs(phone.page, 'Ben Okafor');
  await seesSessionOf(phone, control, 'Ben Okafor');
});

journey('a link to a session signs in to its tenant first', async ({openPhone, control}) => {
  const phone = await openPhone();
  await refuseWindows(phone);
  await phone.page.goto('/whiteboard/plugin?sessionId=103&subdomain=highroof');
  await continueAs(phone.page, 'Ann Berger');
  await seesSessionOf(phone, control, 'Ann Berger');
});

journey('a cancelled invitation leads to the landing screen', async ({openPhone}) => {
  const phone = await openPhone();
  await refuseWindows(phone);
  await phone.page.goto(invitation);
  await phone.page.getByRole('button', {name: 'Cancel'}).click();
  await phone.control("Let's go").waitFor();
});

journey('the same invitation, opened again after a failure, signs in', async world => {
  const {openPhone, control} = world;
  const phone = await openPhone();
  await refuseWindows(phone);
  const path = '/api/account/completeLoginViaInvite';
  // Fails one completion. The second opening of the link meets the usual answer, and "Try again"
  // is merely waited for, not pressed.
  await control.answerNext({path, status: 500});
  await phone.page.goto(invitation);
  await continueAs(phone.page, 'Ben Okafor');
  await phone.press('OK');
  await phone.control('Try again').waitFor();
  await phone.takePicture('invitation-failed');
  await control.openLink(new URL(invitation, phone.page.url()).href);
  await continueAs(phone.page, 'Ben Okafor');
  await seesSessionOf(phone, control, 'Ben Okafor');
});

journey('newcomers come by an invitation, with and without an account', async world => {
  const ann = await world.openPhone();
  await signIn(ann, 'Ann Berger', 'Highroof Inspections');
  await ann.press(/^Roof survey, Gable Street 4, /);
  await ann.press('Users');
  await ann.press('Invite users');
  for (const address of ['4917612345678', 'nils.neumann@example.com']) {
    await ann.fill('Search name or email', address);
    await ann.press(address);
  }
  await ann.press('Send invites');
  await ann.press('OK');
  // The messages are taken in the order in which the addresses were added: first the phone
  // number's link, then Nils's.
  const links = (await world.control.messages()).map(({link}) => new URL(link));

  const [stranger, nils] = [await world.openPhone(), await world.openPhone()];
  await refuseWindows(stranger);
  await refuseWindows(nils);
  // He belongs to no tenant yet, but the browser knows him from now on.
  await nils.press("Let's go");
  await continueAs(nils.page, 'Nils Neumann');
  await nils.sees(/^Tenant list is empty/);
  // Somebody new reads the policies first.
  for (const [phone, name, control] of [
    [stranger, '4917612345678', 'Next'],
    [nils, 'Nils Neumann', 'Media'],
  ] as const) {
    // The link's host is dropped, so that the page stays on the server under test. Index 1 is
    // Nils's link, 0 the stranger's.
    const {pathname, search} = links[phone === nils ? 1 : 0];
    await phone.page.goto(pathname + search);
    await phone.page.getByRole('heading', {name: 'You are invited'}).waitFor();
    await continueAs(phone.page, name);
    await phone.control(control).waitFor();
  }
});
