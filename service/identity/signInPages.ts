import type {IncomingMessage, ServerResponse} from 'node:http';
import type Provider from 'oidc-provider';
import type {Service} from '../service';
import {createInvitedAccount} from '../world/accounts';
import type {Account} from '../world/types';
import type {World} from '../world/world';
import {readForm, sendPage} from './form';
import {escaped, page} from './page';
import {isPassword} from './password';

type Interaction = Awaited<ReturnType<Provider['interactionDetails']>>;

export const invitedAccount = (world: World, token: string) => {
  const invitation = world.invitations.find(one => one.token === token);
  if (invitation?.accountId === null) {
    const {address} = invitation;
    // An earlier invitation to this address may have made the account.
    let account = world.accounts.find(
      ({email, phoneNumber, isDeleted}) => !isDeleted && [email, phoneNumber].includes(address),
    );
    if (!account) {
      account = createInvitedAccount(world.nextId(), address);
      world.accounts.push(account);
    }
    invitation.accountId = account.id;
  }
  return world.accounts.find(({id, isDeleted}) => id === invitation?.accountId && !isDeleted);
};

/** An invitation makes its user a guest of the tenant. */
const joinInvitingTenant = (world: World, {memberships}: Account, token: string) => {
  const tenantId = world.invitations.find(one => one.token === token)?.tenantId;
  if (tenantId && !memberships.some(membership => membership.tenantId === tenantId)) {
    memberships.push({tenantId, role: 'Guest', permissions: [], state: 'active'});
  }
};

const face = ({avatarPath, name}: Account) => {
  const letters = name.split(/\s+/).map(word => word[0]);
  return avatarPath
    ? `<img src="${escaped(avatarPath)}" alt="">`
    : `<b class="letters" aria-hidden="true">${escaped(`${letters[0]}${letters[1] ?? ''}`.toUpperCase())}</b>`;
};

const tenantCount = ({memberships: {length}}: Account) =>
  ` · ${length || 'no'} ${length === 1 ? 'tenant' : 'tenants'}`;

const person = (account: Account, label = account.name) =>
  `<button class="person" name="account" value="${account.guid}">${face(account)}<span>${escaped(label)}<small>${escaped(account.email)}${tenantCount(account)}</small></span></button>`;

const cancel = '<button class="quiet gap" name="choice" value="cancel">Cancel</button>';

const form = (content: string) => `<form method="post">${content}</form>`;

/** The choice of an account and its confirmation: the pages that the app opens in the system's browser. */
export const createSignInPages = (service: () => Service, provider: Provider) => {
  const productOf = async (interaction: Interaction) =>
    (await provider.Client.find(String(interaction.params.client_id)))?.clientName;

  const chooseAccount = async (interaction: Interaction) => {
    const {accounts, tenants} = service().world;
    const product = await productOf(interaction);
    const tenant = tenants.find(({subdomain}) => subdomain === interaction.params.subdomain);
    const present = accounts.filter(({isDeleted}) => !isDeleted);
    const members = present.filter(({memberships}) =>
      memberships.some(({tenantId}) => tenantId === tenant?.id),
    );
    const people = (members.length ? members : present).map(account => person(account)).join('');
    return page(
      'Sign in',
      `<p>to go on to ${escaped(tenant ? `${tenant.name} in ${product}` : product)}</p>${form(people + cancel)}`,
      product,
    );
  };

  const acceptInvitation = async (interaction: Interaction, token: string) => {
    const {world} = service();
    const product = await productOf(interaction);
    const account = invitedAccount(world, token);
    const invitation = world.invitations.find(one => one.token === token);
    const tenant = world.tenants.find(({id}) => id === invitation?.tenantId);
    return account
      ? page(
          'You are invited',
          `<p>${escaped(tenant?.name)} would like you to join a session.</p>${form(person(account, `Continue as ${account.name}`) + cancel)}`,
          product,
        )
      : page(
          "This invitation can't be used",
          `<p>It has expired, or the link is incomplete. Ask for a new one.</p>${form('<button class="main" name="choice" value="cancel">Back to the app</button>')}`,
          product,
        );
  };

  const askPassword = async (interaction: Interaction, account: Account, isWrong: boolean) =>
    page(
      `Hello ${account.firstName ?? account.name}`,
      form(`${isWrong ? '<p class="wrong" role="alert">This is not your password.</p>' : ''}
        <label>Password<input type="password" name="password" autocomplete="current-password" autofocus></label>
        <button class="main" name="account" value="${account.guid}">Sign in</button>${cancel}`),
      await productOf(interaction),
    );

  const confirm = async (interaction: Interaction, account: Account) => {
    const product = await productOf(interaction);
    return page(
      `Continue as ${account.name}?`,
      `<p>${escaped(product)} will sign you in with this account.</p>
      ${form(`<button class="main" name="choice" value="continue">Continue</button>
        <button name="choice" value="other">Use another account</button>${cancel}`)}`,
      product,
    );
  };

  const show = (interaction: Interaction) => {
    const {prompt, params, session} = interaction;
    const account = service().world.accounts.find(({guid}) => guid === session?.accountId);
    if (params.inviteToken) {
      return acceptInvitation(interaction, String(params.inviteToken));
    }
    return prompt.name !== 'login' && account
      ? confirm(interaction, account)
      : chooseAccount(interaction);
  };

  return async (request: IncomingMessage, response: ServerResponse) => {
    if (!request.url?.startsWith('/interaction/')) {
      return false;
    }
    const interaction = await provider.interactionDetails(request, response).catch(() => null);
    if (!interaction) {
      const text = '<p>This sign-in took too long. Start it again in the app.</p>';
      return sendPage(response, page('Please start again', text), 400);
    }
    if (request.method !== 'POST') {
      return sendPage(response, await show(interaction));
    }
    const answers = await readForm(request);
    const choice = answers.get('choice');
    if (choice === 'other') {
      return sendPage(response, await chooseAccount(interaction));
    }
    const isConfirmed = {consent: {}, confirm: {}};
    if (choice) {
      const cancelled = {
        error: 'access_denied',
        error_description: 'The sign-in was cancelled.',
      };
      const result = choice === 'continue' ? isConfirmed : cancelled;
      await provider.interactionFinished(request, response, result);
      return true;
    }
    const token = interaction.params.inviteToken;
    const account = service().world.accounts.find(
      ({guid, isDeleted}) => guid === answers.get('account') && !isDeleted,
    );
    if (!account || (token && account !== invitedAccount(service().world, String(token)))) {
      return sendPage(response, await show(interaction));
    }
    const password = answers.get('password');
    if (account.password && !isPassword(password ?? '', account.password)) {
      return sendPage(response, await askPassword(interaction, account, password !== null));
    }
    if (token) {
      joinInvitingTenant(service().world, account, String(token));
    }
    await provider.interactionFinished(request, response, {
      login: {accountId: account.guid},
      ...isConfirmed,
    });
    return true;
  };
};
