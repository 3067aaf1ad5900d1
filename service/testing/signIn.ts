import {createHash, randomBytes} from 'node:crypto';

export const redirectUri = 'http://localhost:5000/signed-in';
const clientId = 'quillora_mobile';

type Tokens = {access_token: string; refresh_token: string; id_token: string; expires_in: number};

/** A browser without a window: follows redirects on the service and keeps its cookies. */
export const createBrowser = (address: string) => {
  const cookies = new Map<string, string>();

  const visit = async (target: string, form?: Record<string, string>): Promise<Response> => {
    const response = await fetch(new URL(target, address), {
      method: form ? 'POST' : 'GET',
      body: form && new URLSearchParams(form),
      headers: {cookie: [...cookies].map(cookie => cookie.join('=')).join('; ')},
      redirect: 'manual',
    });
    for (const cookie of response.headers.getSetCookie()) {
      const [, name, value] = /^([^=]+)=([^;]*)/.exec(cookie) ?? [];
      cookies.set(name, value);
    }
    const next = response.headers.get('location');
    return next && new URL(next, address).origin === address ? visit(next) : response;
  };
  return {visit, cookies};
};

export type Browser = ReturnType<typeof createBrowser>;

/** Opens the sign-in page as the app does; the page's address is where its form goes. */
export const startSignIn = async (browser: Browser, parameters: Record<string, string> = {}) => {
  const verifier = randomBytes(32).toString('base64url');
  const query = new URLSearchParams({
    client_id: clientId,
    redirect_uri: redirectUri,
    response_type: 'code',
    scope: 'quillora_api offline_access openid profile',
    state: 'here',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
    isAuthConfirmationRequired: 'true',
    ...parameters,
  });
  const page = await browser.visit(`/identity/auth?${query}`);
  return {page, verifier};
};

/** What the redirect back to the app carries. */
export const returnedTo = (response: Response) => {
  const target = response.headers.get('location') ?? '';
  return {target, parameters: new URL(target).searchParams};
};

export const askToken = async (address: string, form: Record<string, string>) => {
  const response = await fetch(`${address}/identity/token`, {
    method: 'POST',
    body: new URLSearchParams({client_id: clientId, ...form}),
  });
  return {status: response.status, tokens: (await response.json()) as Tokens & {error?: string}};
};

/** Signs an account of the seed world in by its id and gives its tokens. */
export const signIn = async (
  address: string,
  accountId: number,
  browser = createBrowser(address),
) => {
  const {page, verifier} = await startSignIn(browser);
  const account = `00000000-0000-4000-8000-${String(accountId).padStart(12, '0')}`;
  const back = returnedTo(await browser.visit(page.url, {account}));
  const {tokens} = await askToken(address, {
    grant_type: 'authorization_code',
    code: back.parameters.get('code') ?? '',
    redirect_uri: redirectUri,
    code_verifier: verifier,
  });
  return tokens;
};
