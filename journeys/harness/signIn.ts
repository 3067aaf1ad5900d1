import type {Phone} from './phone';
import {keepSignedInState, openSignedIn, readSignedInState} from './signedInState';

/** "Let's go" opens the identity server's page in a window of its own; this gives it back. */
export const openIdentityPage = async ({page, press}: Phone) => {
  const [identityPage] = await Promise.all([page.waitForEvent('popup'), press("Let's go")]);
  return identityPage;
};

/** From the landing screen into a tenant, with every step that a user takes. */
export const signInByHand = async (phone: Phone, person: string, tenant: string) => {
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: new RegExp(`^${person}`)}).click();
  await phone.press(new RegExp(`^${tenant}`));
  await phone.control('Account menu').waitFor();
};

/**
 * `await signIn(phone, 'Ann Berger', 'Highroof Inspections')`: a new phone opens as one on which this
 * person signed in before. That happens once in each run of the journeys; the state that it left serves
 * all others. Where signing in is the subject, or somebody has used the phone, take `signInByHand`.
 */
export const signIn = async (phone: Phone, person: string, tenant: string) => {
  const kept = readSignedInState(person, tenant);
  if (kept) {
    await openSignedIn(phone, person, kept);
  } else {
    await signInByHand(phone, person, tenant);
    await keepSignedInState(phone, person, tenant);
  }
  await phone.control('Account menu').waitFor();
};

/**
 * A browser allows a link no window of its own, since nobody pressed anything: the page itself goes
 * to the identity server and comes back. The driver's own clicks would count as a press.
 */
export const refuseWindows = async ({page}: Phone) => {
  const refuse = () => {
    window.open = () => null;
  };
  await page.addInitScript(refuse);
  await page.evaluate(refuse);
};
