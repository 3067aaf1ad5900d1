/*
 * Tests signing in the way an app and its browser do, against one shared service on a free port.
 * The cases cover tokens and their renewal, a cancelled sign-in, an invitation opened in somebody
 * else's browser, and a return address that is not allowed.
 */
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {startService} from '../main';
import {
  askToken,
  createBrowser,
  redirectUri,
  returnedTo,
  signIn,
  startSignIn,
} from '../testing/signIn';

let service: Awaited<ReturnType<typeof startService>>;
before(async () => {
  service = await startService({port: 0});
});
after(() => service.close());

test('a signed-in account gets tokens, and new ones for its refresh token', async () => {
  const first = await signIn(service.address, 12);
  assert.ok(first.access_token && first.refresh_token && first.id_token && first.expires_in > 10);
  const refresh = {grant_type: 'refresh_token', refresh_token: first.refresh_token};
  const {tokens} = await askToken(service.address, refresh);
  assert.ok(tokens.refresh_token && tokens.id_token);
  // Only the access token has to differ, since the identity server is set not to rotate refresh
  // tokens.
  assert.notEqual(tokens.access_token, first.access_token);
});

test('a cancelled sign-in comes back to the app as an error', async () => {
  const browser = createBrowser(service.address);
  const {page} = await startSignIn(browser);
  const {target, parameters} = returnedTo(await browser.visit(page.url, {choice: 'cancel'}));
  assert.ok(target.startsWith(redirectUri));
  assert.equal(parameters.get('error'), 'access_denied');
  // The state comes back even with an error, so the app can match the answer to its own request.
  assert.equal(parameters.get('state'), 'here');
});

test('an invitation signs in the invited account only, whoever is signed in', async () => {
  const browser = createBrowser(service.address);
  // Ann's session is in this browser before the invitation is opened, so the page has to put the
  // invited account above the signed-in one.
  await signIn(service.address, 11, browser);
  const {page} = await startSignIn(browser, {inviteToken: 'welcome-ben', subdomain: 'highroof'});
  const html = await page.text();
  assert.match(html, /Continue as Ben Okafor/);
  assert.doesNotMatch(html, /Ann Berger/);
  // Even naming Ann's account in the posted form only brings back the page for Ben.
  const asAnn = await browser.visit(page.url, {account: '00000000-0000-4000-8000-000000000011'});
  assert.match(await asAnn.text(), /Continue as Ben Okafor/);
});

test('a page of another host is no place to return to', async () => {
  const {page} = await startSignIn(createBrowser(service.address), {
    redirect_uri: 'https://elsewhere.example/signed-in',
  });
  // The refusal is shown on the spot, because sending it back as a redirect would lead to the
  // refused address.
  assert.equal(page.status, 400);
});
