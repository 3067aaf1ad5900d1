import {signIn} from './signIn';

type Options = {tenant?: string; method?: string; body?: unknown; token?: string};

/** Calls the service as a signed-in client does, from a page of another origin. */
export const createCaller = (address: string, token = '', tenant = '') => {
  const call = async (path: string, options: Options = {}) => {
    const subdomain = options.tenant ?? tenant;
    const {method = 'GET', body} = options;
    const response = await fetch(`${address}${path}`, {
      method,
      headers: {
        Authorization: `Bearer ${options.token ?? token}`,
        Origin: 'http://localhost:8081',
        ...(subdomain && {'x-tenant-subdomain': subdomain}),
        ...(body !== undefined && {'Content-Type': 'application/json'}),
      },
      body: body === undefined ? undefined : JSON.stringify(body),
    });
    const text = await response.text();
    const {status, headers} = response;
    return {status, text, headers, json: () => JSON.parse(text)};
  };
  return call;
};

export const signedInCaller = async (address: string, accountId: number, tenant: string) =>
  createCaller(address, (await signIn(address, accountId)).access_token, tenant);
