import {createHash} from 'node:crypto';
import {mkdirSync, readFileSync, renameSync, writeFileSync} from 'node:fs';
import {signIn as askForTokens, createBrowser} from '../../service/testing/signIn';
import {createAccounts} from '../../service/world/accounts';
import {clientFolder} from './clientFolder';
import type {Phone} from './phone';
import {readEntries, storeWhileClosed} from './storedState';

/** What a phone holds on which somebody has signed in. */
type SignedInState = {
  entries: Record<string, string>;
  subdomain: string;
  /** The push topics that the phone follows, which the entries count on. */
  topics: string;
};

const TOPICS_KEY = 'device-topics';

/** Another build of the client may keep its state otherwise; its page names other scripts. */
const getBuild = () =>
  createHash('sha1')
    .update(readFileSync(`${clientFolder}/index.html`))
    .digest('hex')
    .slice(0, 12);

const folder = 'build/signed-in';
const fileOf = (person: string, tenant: string) =>
  `${folder}/${getBuild()}-${`${person} ${tenant}`.replace(/\W+/g, '-')}.json`;

/** Each file of journeys has a service of its own, at another address. */
const anyAddress = 'http://the-service';

export const readSignedInState = (person: string, tenant: string): SignedInState | undefined => {
  try {
    return JSON.parse(readFileSync(fileOf(person, tenant), 'utf8'));
  } catch {
    return undefined;
  }
};

export const keepSignedInState = async (phone: Phone, person: string, tenant: string) => {
  const {origin} = new URL(phone.page.url());
  const state: SignedInState = {
    entries: await readEntries(phone, '"isLoggedIn":true'),
    subdomain: await phone.page.evaluate(() => sessionStorage.getItem('TENANT_SUBDOMAIN') ?? ''),
    // After the entries: a phone follows a topic before the app knows that it does.
    topics: await phone.page.evaluate(key => localStorage.getItem(key) ?? '[]', TOPICS_KEY),
  };
  const file = fileOf(person, tenant);
  mkdirSync(folder, {recursive: true});
  // Whole or not at all: other files read it meanwhile.
  writeFileSync(`${file}.${process.pid}`, JSON.stringify(state).replaceAll(origin, anyAddress));
  renameSync(`${file}.${process.pid}`, file);
};

/** Opens the app with tokens of its own: those of the state belong to another service. */
export const openSignedIn = async (phone: Phone, person: string, state: SignedInState) => {
  const {origin} = new URL(phone.page.url());
  // As on the sign-in page, the beginning of a name is enough.
  const account = createAccounts().find(({name}) => name.startsWith(person));
  if (!account) {
    throw new Error(`Nobody is named "${person}".`);
  }
  const browser = createBrowser(origin);
  const tokens = await askForTokens(origin, account.id, browser);
  await phone.context.addCookies(
    [...browser.cookies].map(([name, value]) => ({name, value, url: origin})),
  );
  const expiresAt = Date.now() + tokens.expires_in * 1000;
  const {entries, subdomain, topics}: SignedInState = JSON.parse(
    JSON.stringify(state).replaceAll(anyAddress, origin),
  );
  await storeWhileClosed(phone, {
    entries,
    secrets: {
      TENANT_SUBDOMAIN: subdomain,
      ACCESS_TOKEN: JSON.stringify({
        accessToken: tokens.access_token,
        accessTokenExpirationDate: new Date(expiresAt).toISOString(),
        accessTokenExpirationTimestamp: expiresAt,
        refreshToken: tokens.refresh_token,
        idToken: tokens.id_token,
      }),
    },
  });
  await phone.page.evaluate(([key, kept]) => localStorage.setItem(key, kept), [TOPICS_KEY, topics]);
  await phone.page.goto('/');
};
