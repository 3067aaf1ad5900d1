import type {FastifyInstance, FastifyReply, FastifyRequest} from 'fastify';
import {recordCall} from '../control/switches';
import type {Service} from '../service';
import type {Account, Membership, Tenant} from '../world/types';
import type {World} from '../world/world';
import {NamedRefusal, Refusal} from './refusal';

/** A call that needs no sign-in. */
export type OpenCall = {
  service: Service;
  world: World;
  params: Record<string, string>;
  /** A repeated key gives a list. */
  query: Record<string, string | string[] | undefined>;
  // What comes in is checked where it is used.
  // biome-ignore lint/suspicious/noExplicitAny: a body can hold anything
  body: any;
  /** The whole number in the path under this name. */
  id(name: string): number;
};

/** A call of a signed-in account, whichever tenant it has chosen. */
export type AccountCall = OpenCall & {account: Account; subdomain?: string};

/** A call of a user inside the tenant that the client names. */
export type TenantCall = AccountCall & {tenant: Tenant; membership: Membership};

type Answer<Call> = (call: Call) => unknown;
type Methods<Call> = Record<
  'get' | 'post' | 'put' | 'delete',
  (path: string, answer: Answer<Call>) => void
>;

/** What an area of calls is given to register them with, by what a caller must bring. */
export type Calls = {
  open: Methods<OpenCall>;
  account: Methods<AccountCall>;
  tenant: Methods<TenantCall>;
};

export type Area = (calls: Calls) => void;

const headerOf = (request: FastifyRequest, name: string) => {
  const value = request.headers[name];
  return Array.isArray(value) ? value[0] : value;
};

const openCall = (service: Service, request: FastifyRequest): OpenCall => {
  const params = request.params as Record<string, string>;
  return {
    service,
    world: service.world,
    params,
    query: request.query as OpenCall['query'],
    body: request.body ?? {},
    id: name => {
      if (!/^\d{1,15}$/.test(params[name])) {
        throw new Refusal(400, `"${params[name]}" is no id.`);
      }
      return Number(params[name]);
    },
  };
};

export const accountCall = async (
  service: Service,
  request: FastifyRequest,
): Promise<AccountCall> => {
  const token = /^Bearer (.+)$/i.exec(request.headers.authorization ?? '')?.[1];
  const account = token && (await service.identity.accountOf(token));
  if (!account) {
    throw new Refusal(401, 'You are not signed in.');
  }
  return {
    ...openCall(service, request),
    account,
    subdomain: headerOf(request, 'x-tenant-subdomain'),
  };
};

export const tenantCall = async (
  service: Service,
  request: FastifyRequest,
): Promise<TenantCall> => {
  const call = await accountCall(service, request);
  if (!call.subdomain) {
    throw new Refusal(400, 'No tenant was chosen.');
  }
  const tenant = call.world.tenants.find(({subdomain}) => subdomain === call.subdomain);
  const membership = call.account.memberships.find(({tenantId}) => tenantId === tenant?.id);
  if (!tenant || !membership || tenant.door === 'restricted') {
    throw new Refusal(403, 'You have no access to this tenant.');
  }
  if (tenant.door === 'broken') {
    throw new Refusal(500, 'The tenant is out of order.');
  }
  if (tenant.door === 'needsTwoFactor' && !call.account.isTwoFactorEnabled) {
    throw new NamedRefusal(403, 'TenantRequiresMfa');
  }
  if (membership.state !== 'active') {
    throw new NamedRefusal(403, 'ProfileDisabled');
  }
  return {...call, tenant, membership};
};

const send = (reply: FastifyReply, status: number, body: unknown) =>
  typeof body === 'string'
    ? reply.code(status).type('text/plain; charset=utf-8').send(body)
    : reply
        .code(status)
        .type('application/json; charset=utf-8')
        .send(body === undefined ? '' : JSON.stringify(body));

/** Gives each area its three ways to register calls. */
export const createCalls = (app: FastifyInstance, service: () => Service): Calls => {
  const methods = <Call extends OpenCall>(
    enter: (service: Service, request: FastifyRequest) => Call | Promise<Call>,
  ): Methods<Call> => {
    const register = (method: 'get' | 'post' | 'put' | 'delete') => {
      return (path: string, answer: Answer<Call>) => {
        app[method](path, async (request, reply) => {
          const received = {method: request.method, path: request.url.split('?')[0]};
          const from = {
            tenant: headerOf(request, 'x-tenant-subdomain'),
            user: undefined as string | undefined,
          };
          const carryOut = async () => {
            const call = await enter(service(), request);
            from.user = (call as Partial<AccountCall>).account?.name;
            return {status: 200, body: await answer(call)};
          };
          const {status, body} = await carryOut().catch(error => {
            if (error instanceof Refusal) {
              return error;
            }
            console.error(`${received.method} ${received.path}`, error);
            return new Refusal(500, 'The service has failed.');
          });
          recordCall(service().switches, {...received, status, ...from});
          return send(reply, status, body);
        });
      };
    };
    return {
      get: register('get'),
      post: register('post'),
      put: register('put'),
      delete: register('delete'),
    };
  };
  return {open: methods(openCall), account: methods(accountCall), tenant: methods(tenantCall)};
};
