import type {Phone} from './phone';

/** "Let's go" opens the identity server's page in a window of its own; this gives it back. */
export const openIdentityPage = async ({page, press}: Phone) => {
  const [identityPage] = await Promise.all([page.waitForEvent('popup'), press("Let's go")]);
  return identityPage;
};

/** From the landing screen into a tenant: `await signIn(phone, 'Ann Berger', 'Highroof Inspections')`. */
export const signIn = async (phone: Phone, person: string, tenant: string) => {
  const identityPage = await openIdentityPage(phone);
  await identityPage.getByRole('button', {name: new RegExp(`^${person}`)}).click();
  await phone.press(new RegExp(`^${tenant}`));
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
