/*
 * Shows and changes a user's account settings as plain HTML pages. The handler picks a page by
 * path, finds the account through the identity provider's browser session, and passes on the
 * posted answers if there are any. Each page function applies those answers first and then draws
 * the account as it stands afterwards. Changes are made directly on the account object that the
 * rest of the service uses.
 */
import type {IncomingMessage, ServerResponse} from 'node:http';
import type Provider from 'oidc-provider';
import type {Service} from '../service';
import type {Account} from '../world/types';
import {readForm, sendPage} from './form';
import {escaped, page} from './page';
import {hashPassword, isPassword} from './password';

const back = '<a class="button quiet gap" href="/identity">Back to your account</a>';

const overview = (account: Account) =>
  page(
    account.name,
    `<p>${escaped(account.email)}</p>
    <form>
      <a class="button" href="/identity/Manage/ChangePassword">Change password</a>
      <a class="button" href="/identity/Manage/TwoFactorAuthentication">Two-factor authentication</a>
      <a class="button quiet gap" href="/identity/session/end">Sign out</a>
    </form>`,
  );

const changePassword = (account: Account, answers?: URLSearchParams) => {
  let message = account.password
    ? '<p>Leave the new password empty to sign in by your name alone.</p>'
    : '<p>You sign in by your name alone. Choose a password to be asked for it.</p>';
  if (answers) {
    // An account without a password has nothing to compare, so its first one can be chosen without
    // this check.
    if (account.password && !isPassword(answers.get('old') ?? '', account.password)) {
      message = '<p class="wrong" role="alert">This is not your present password.</p>';
    } else {
      const chosen = answers.get('new');
      // An empty or missing field stores null, which returns the account to signing in by name
      // alone.
      account.password = chosen ? hashPassword(chosen) : null;
      message = '<p class="done" role="status">Your password has been changed.</p>';
    }
  }
  // Read after the change: someone who has just chosen a first password now sees the field for the
  // present one.
  const old = account.password
    ? '<label>Present password<input type="password" name="old" autocomplete="current-password"></label>'
    : '';
  return page(
    'Change password',
    `${message}<form method="post">${old}<label>New password<input type="password" name="new" autocomplete="new-password"></label>
    <button class="main">Save</button></form>${back}`,
  );
};

const twoFactor = (account: Account, answers?: URLSearchParams) => {
  if (answers) {
    // The button sends the wanted state rather than a request to switch, so posting the same form
    // twice gives the same result.
    account.isTwoFactorEnabled = answers.get('isOn') === 'yes';
  }
  const {isTwoFactorEnabled: isOn} = account;
  return page(
    'Two-factor authentication',
    `<p>It is <strong>${isOn ? 'on' : 'off'}</strong> for your account. Tenants that demand it let you in ${isOn ? 'now' : 'once it is on'}.</p>
    <form method="post"><button class="main" name="isOn" value="${isOn ? 'no' : 'yes'}">${isOn ? 'Turn off' : 'Turn on'}</button></form>${back}`,
  );
};

/**
 * The keys are in small letters and without a final slash, the form into which the handler brings
 * each path.
 */
const pages: Record<string, (account: Account, answers?: URLSearchParams) => string> = {
  '/': overview,
  '/manage/changepassword': changePassword,
  '/manage/twofactorauthentication': twoFactor,
};

/** Where users look after their account, in the browser that they signed in with. */
export const createAccountPages =
  (service: () => Service, provider: Provider) =>
  async (request: IncomingMessage, response: ServerResponse) => {
    // /Manage/ChangePassword/?a=1 becomes /manage/changepassword. A lone slash stays, because the
    // pattern wants a character before it.
    const path =
      request.url
        ?.split('?')[0]
        .toLowerCase()
        .replace(/(.)\/$/, '$1') ?? '';
    const content = pages[path];
    if (!content) {
      // Nothing has been written yet, so the caller can pass the request on to the protocol's own
      // handler.
      return false;
    }
    const session = await provider.Session.get(provider.createContext(request, response));
    const account = service().world.accounts.find(
      ({guid, isDeleted}) => guid === session.accountId && !isDeleted,
    );
    // A browser that hasn't signed in has a session without an account id, which matches nobody; a
    // deleted account ends here too.
    if (!account) {
      const text = '<p>Sign in with the app first, then open this page again.</p>';
      return sendPage(response, page('You are not signed in here', text), 401);
    }
    // Without a POST the answers stay undefined, and the pages are shown without changing
    // anything.
    const answers = request.method === 'POST' ? await readForm(request) : undefined;
    return sendPage(response, content(account, answers));
  };
