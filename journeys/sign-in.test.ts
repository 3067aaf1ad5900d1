/*
 * Takes people from the landing screen through the identity page and the choice of a tenant into
 * the app, and tries the ways in which this can stop or turn off. The identity page is a page of
 * its own, handed over by openIdentityPage, except where the browser refuses windows; the tenant
 * is then chosen on the phone. Failures are set up before the press that leads to the request.
 * "Account menu" marks a completed sign-in.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {openIdentityPage, refuseWindows, signInByHand} from './harness/signIn';

const refreshesOf = ({page}: Phone) => {
  // The array is handed out while the listener goes on filling it, so its length is to be read at
  // the end. Requests sent before the call are missed, which is why it has to come before the
  // sign-in. postData() is null for requests without a body.
  const refreshes: string[] = [];
  page.on('request', request => {
    if (request.postData()?.includes('grant_type=refresh_token')) {
      refreshes.push(request.url());
    }
  });
  return refreshes;
};

journey('sign in, reload, log out', async ({openPhone}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.sees('Ann Berger');

  await phone.page.reload();
  await phone.sees('Ann Berger');

  await phone.press('Menu');
  await phone.press('Log out');
  await phone.control("Let's go").waitFor();
  await phone.page.reload();

  // The identity server still knows Ann, but the phone may be somebody else's by now.
  const identityPage = await openIdentityPage(phone);
  // A press on Ben's button only works if the page offers the choice of people again, instead of
  // going on as Ann.
  await identityPage.getByRole('button', {name: /^Ben Okafor/}).click();
  await phone.press(/^Highroof Inspections/);
  await phone.sees('Ben Okafor');
});

journey('a cancelled sign-in leaves the landing screen as it was', async ({openPhone}) => {
  const phone = await openPhone();
  const cancelled = await openIdentityPage(phone);
  await cancelled.getByRole('button', {name: 'Cancel'}).click();
  // A closed window gives the app no answer, unlike "Cancel". That the page opens again here also
  // shows that the cancelling did no harm.
  const closed = await openIdentityPage(phone);
  await closed.close();
  // An alert would lie over the button.
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
});

journey('a browser that opens no window signs in on the page itself', async ({openPhone}) => {
  const phone = await openPhone();
  await refuseWindows(phone);
  await phone.press("Let's go");
  // There is no second page here: the buttons of the identity page are looked for on the phone's
  // own.
  await phone.page.getByRole('button', {name: /^Ann Berger/}).click();
  await phone.press(/^Highroof Inspections/);
  await phone.control('Account menu').waitFor();
});

journey('a search finds tenants; one that refuses the user says why', async world => {
  const phone = await world.openPhone();
  const identityPage = await openIdentityPage(phone);
  // This fails one request, so the list of tenants can't load at first, and "Retry" gets the
  // regular answer.
  await world.control.answerNext({path: '/identity-service/api/account/me', status: 500});
  await identityPage.getByRole('button', {name: /^Ann Berger/}).click();
  await phone.sees("Can't load tenants. Please try later.");
  await phone.press('Retry');
  // Each row is a text to search for, the tenant it must find and the reason for the refusal. "
  // QUARRY" has to find "Closed Quarry" despite the space and the capitals.
  for (const [text, tenant, reason] of [
    [' QUARRY', /^Closed Quarry/, 'Access to the tenant has been restricted.'],
    ['north', /^Gone North/, 'Your account has been disabled.'],
    ['bridge', /^Broken Bridge/, 'Something went wrong. Please try later'],
  ] as const) {
    await phone.fill('Search', text);
    // Once a tenant that doesn't match has gone, the search has taken effect, and the press below
    // falls on its result.
    await phone.seesNo('Highroof Inspections');
    await phone.press(tenant);
    await phone.sees(reason);
    await phone.press('OK');
  }
  await phone.fill('Search', 'nowhere');
  await phone.sees('Tenant list is empty...');
  // The subdomain finds it too. The profile there sleeps until its user comes back.
  await phone.fill('Search', 'Returning');
  await phone.press(/^Old Mill/);
  await phone.control('Account menu').waitFor();
});

journey('a tenant with two-factor sign-in leads to its set-up', async ({openPhone}) => {
  const phone = await openPhone();
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: /^Ann Berger/}).click();
  await phone.press(/^Vault Surveys/);
  await phone.sees('Tenant requires Two-factor authentication.');
  // The wait for the window starts before the press, as a window that opens at once would be
  // missed afterwards.
  const opening = phone.page.waitForEvent('popup');
  await phone.press('Setup');
  const setUp = await opening;
  await setUp.getByRole('heading', {name: 'Two-factor authentication'}).waitFor();
  // The phone itself must be back on the landing screen, since nobody is signed in yet.
  await phone.control("Let's go").waitFor();
});

journey('a token that expires is refreshed once, without a new sign-in', async world => {
  const phone = await world.openPhone();
  const refreshes = refreshesOf(phone);
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: /^Ann Berger/}).click();
  await phone.control(/^Highroof Inspections/).waitFor();
  // The tokens expire between the loading of the tenants and the choice of one, so the choice is
  // what meets the expired token.
  await world.control.expireTokens();
  await phone.press(/^Highroof Inspections/);
  await phone.control('Account menu').waitFor();
  // One refresh has to do for everything that entering the tenant asks of the service.
  assert.equal(refreshes.length, 1);
});

journey('two people in two tenants at once each see their own', async ({openPhone}) => {
  const [ann, maria] = [await openPhone(), await openPhone()];
  // Both sign in at the same time, so that a state shared by mistake would show up as the wrong
  // name or subdomain in one of the side bars.
  await Promise.all([
    signInByHand(ann, 'Ann Berger', 'Highroof Inspections'),
    signInByHand(maria, 'Maria del Carmen Soto', 'Harbour Home Care'),
  ]);
  await ann.press('Menu');
  // On a home page nothing leads to the side bar.
  await maria.press('Hospitals');
  await maria.press('Menu');
  await ann.sees('Ann Berger');
  await ann.sees('highroof');
  await maria.sees('Maria del Carmen Soto');
  await maria.sees('harbourcare');
});
