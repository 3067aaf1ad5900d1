import {generateKeyPairSync, randomUUID} from 'node:crypto';
import type {IncomingMessage, ServerResponse} from 'node:http';
import type {Configuration, KoaContextWithOIDC} from 'oidc-provider';
import {isOnOwnMachine} from '../cors';
import type {Service} from '../service';
import {createAccountPages} from './accountPages';
import {escaped, page} from './page';
import {createSignInPages} from './signInPages';
import {createSignInPolicy} from './signInPolicy';
import {createTokenStore} from './tokenStore';

const day = 24 * 60 * 60;

/** One client for each edition of the app: its id and its application identifier. */
const editions = [
  {id: 'quillora_mobile', appId: 'com.vorlan.react', name: 'Quillora'},
  {id: 'ruroruzur_ozirer', appId: 'com.pexar.view', name: 'RazodOrod'},
  {id: 'quillorahealth_mobile', appId: 'com.vorlan.quillora.health', name: 'Quillora Health'},
];

/** Loads the provider without its warning about Node 20, where it works all the same. */
const loadProvider = async () => {
  const {warn} = console;
  console.warn = () => undefined;
  try {
    return await import('oidc-provider');
  } finally {
    console.warn = warn;
  }
};

const newSigningKey = () => ({
  ...generateKeyPairSync('ec', {namedCurve: 'P-256'}).privateKey.export({format: 'jwk'}),
  use: 'sig',
  alg: 'ES256',
  kid: randomUUID(),
});

/** The identity server: OpenID Connect, with sign-in and account pages of its own. */
export const createIdentity = async (service: () => Service, address: string, port: number) => {
  const {Provider, interactionPolicy} = await loadProvider();
  const store = createTokenStore(() => service().switches.isRefreshRefused);

  const configuration: Configuration = {
    adapter: store.adapterFor,
    clients: editions.map(({id, appId, name}) => ({
      client_id: id,
      client_name: name,
      application_type: 'native',
      token_endpoint_auth_method: 'none',
      id_token_signed_response_alg: 'ES256',
      grant_types: ['authorization_code', 'refresh_token'],
      response_types: ['code'],
      redirect_uris: [`${appId}.identityserver://oauthredirect`],
      post_logout_redirect_uris: [`${appId}.identityserver://logout`],
    })),
    jwks: {keys: [newSigningKey()]},
    scopes: ['openid', 'offline_access', 'profile', 'quillora_api'],
    claims: {openid: ['sub'], profile: ['name', 'email']},
    extraParams: ['isAuthConfirmationRequired', 'subdomain', 'inviteToken'],
    pkce: {required: () => true},
    clientBasedCORS: (_context, origin) => isOnOwnMachine(origin),
    cookies: {
      keys: [randomUUID()],
      // Browsers keep cookies by host, not by port, and two services may run side by side.
      names: {
        session: `session_${port}`,
        interaction: `interaction_${port}`,
        resume: `resume_${port}`,
      },
    },
    interactions: {
      policy: createSignInPolicy(interactionPolicy, service),
      url: (_context, interaction) => `/identity/interaction/${interaction.uid}`,
    },
    features: {
      devInteractions: {enabled: false},
      rpInitiatedLogout: {
        enabled: true,
        // The user has pressed "Log out" in the app already.
        logoutSource: (context, form) => {
          context.body = page(
            'Signing out',
            `${form}<button class="main" form="op.logoutForm" name="logout" value="yes">Sign out</button>
            <script>document.querySelector('button').click()</script>`,
          );
        },
        postLogoutSuccessSource: context => {
          context.body = page('You are signed out', '<p>You can close this page.</p>');
        },
      },
    },
    findAccount: (_context, guid) => {
      const account = service().world.accounts.find(one => one.guid === guid && !one.isDeleted);
      return (
        account && {
          accountId: guid,
          claims: () => ({sub: guid, name: account.name, email: account.email}),
        }
      );
    },
    loadExistingGrant: async context => {
      const {oidc} = context;
      const clientId = oidc.client?.clientId ?? '';
      const accountId = oidc.session?.accountId;
      const known = oidc.session?.grantIdFor(clientId);
      const grant =
        (known && (await oidc.provider.Grant.find(known))) ||
        new oidc.provider.Grant({clientId, accountId});
      grant.addOIDCScope('openid offline_access profile quillora_api');
      await grant.save();
      return grant;
    },
    // The app asks for "offline_access" without asking for a consent page each time.
    issueRefreshToken: async (_context, client) => client.grantTypeAllowed('refresh_token'),
    expiresWithSession: async () => false,
    // A phone that loses the answer to a refresh must not lose its sign-in with it.
    rotateRefreshToken: false,
    ttl: {
      AccessToken: () => service().switches.tokenLifetime,
      AuthorizationCode: 60,
      IdToken: day,
      Interaction: 60 * 60,
      RefreshToken: 14 * day,
      Session: 14 * day,
      Grant: 14 * day,
    },
    renderError: (context: KoaContextWithOIDC, out) => {
      context.type = 'html';
      context.body = page(
        "This didn't work",
        `<p>${escaped(out.error_description ?? out.error)}</p><p>Close this page and try again in the app.</p>`,
      );
    },
  };

  const provider = new Provider(`${address}/identity`, configuration);

  // A browser can't return to an app's own scheme: its pages on this machine are let in too.
  const client = (provider.Client as unknown as {prototype: Record<string, unknown>}).prototype;
  for (const rule of ['redirectUriAllowed', 'postLogoutRedirectUriAllowed']) {
    const isRegistered = client[rule] as (this: unknown, uri: string) => boolean;
    client[rule] = function (this: unknown, uri: string) {
      return isRegistered.call(this, uri) || isOnOwnMachine(uri);
    };
  }

  const answerProtocol = provider.callback();
  const signInPages = createSignInPages(service, provider);
  const accountPages = createAccountPages(service, provider);

  return {
    answer: async (request: IncomingMessage, response: ServerResponse) => {
      // The provider learns from the whole address where it lives.
      Object.assign(request, {originalUrl: request.url});
      request.url = request.url?.replace(/^\/identity\/?/i, '/');
      const isAnswered =
        (await signInPages(request, response)) || (await accountPages(request, response));
      if (!isAnswered) {
        await answerProtocol(request, response);
      }
    },

    /** Whose token this is; nothing when it has expired or was never given. */
    accountOf: async (token: string) => {
      const found = await provider.AccessToken.find(token);
      return found?.isValid
        ? service().world.accounts.find(
            ({guid, isDeleted}) => guid === found.accountId && !isDeleted,
          )
        : undefined;
    },

    expireTokens: () => store.forget('AccessToken'),
    forgetAccount: store.forgetAccount,
    forgetEverybody: store.forgetEverything,
  };
};

export type Identity = Awaited<ReturnType<typeof createIdentity>>;
