/*
 * Moves a signed-in user to other tenants and back, and proves at the end that no further page was
 * opened for it. The subdomain in the side bar tells which tenant is in force after each switch.
 * In between, the network is taken away to see that a switch is then refused.
 */
import assert from 'node:assert/strict';
import {journey} from './harness/journey';
import type {Phone} from './harness/phone';
import {signInByHand} from './harness/signIn';

const switchTo = async (phone: Phone, tenant: string) => {
  await phone.press('Account menu');
  await phone.press('Switch tenant');
  // The name only has to begin with the text, so "Lakeside" is enough for a longer one.
  await phone.press(new RegExp(`^${tenant}`));
};

journey('another tenant and back, without a new sign-in', async ({openPhone, control}) => {
  const phone = await openPhone();
  await signInByHand(phone, 'Ann Berger', 'Highroof Inspections');
  await phone.sees('Inspections');
  const pages: string[] = [];
  // Listening starts after the sign-in, so a window opened for that isn't counted. Any page from
  // here on makes the last assertion fail.
  phone.context.on('page', page => pages.push(page.url()));

  await phone.press('Account menu');
  await phone.press('Switch tenant');
  await phone.sees('Switch Tenants');
  await phone.control(/^Harbour Home Care/).waitFor();
  await phone.takePicture('switch-tenant');
  // The tenants are on show before the network goes, so one can still be pressed and it is the
  // switch itself that is refused.
  await control.goOffline();
  await phone.sees('Disconnected');
  await phone.press(/^Harbour Home Care/);
  await phone.sees(/^This action is not available in Offline Mode/);
  await control.goOnline();
  await phone.sees('Reconnected');
  await phone.press('Back');

  await switchTo(phone, 'Lakeside');
  await phone.seesNo('Switch Tenants');
  await phone.press('Hospitals');
  await phone.press('Menu');
  await phone.sees('lakeside');
  await phone.takePicture('side-bar-lakeside');
  await phone.page.keyboard.press('Escape');
  await switchTo(phone, 'Highroof');
  await phone.seesNo('Switch Tenants');
  await phone.press('Menu');
  await phone.sees('highroof');
  await phone.takePicture('side-bar');
  assert.deepEqual(pages, []);
});
