import fastify from 'fastify';
import {registerBlobs} from '../blobs/blobs';
import {registerControl} from '../control/control';
import type {Service} from '../service';
import {areas} from './areas';
import {createCalls, tenantCall} from './calls';
import {Refusal} from './refusal';

const largestBody = 64 * 1024 * 1024;

/** All that is spoken in plain HTTP: the service's calls, the hub's first question, the controls. */
export const createRest = async (service: () => Service) => {
  const app = fastify({bodyLimit: largestBody, routerOptions: {caseSensitive: false}});

  // Some calls name JSON as their kind and send nothing.
  app.removeContentTypeParser('application/json');
  app.addContentTypeParser('application/json', {parseAs: 'string'}, (_request, text, done) => {
    try {
      done(null, text ? JSON.parse(text as string) : undefined);
    } catch {
      done(Object.assign(new Error('The body is no JSON.'), {statusCode: 400}));
    }
  });

  app.setNotFoundHandler((request, reply) => {
    const path = request.url.split('?')[0];
    const {body, status} = new Refusal(404, `There is no call ${request.method} ${path}.`);
    return reply.code(status).send(body);
  });
  app.setErrorHandler((error: Error & {statusCode?: number}, _request, reply) => {
    const {body, status} = new Refusal(error.statusCode ?? 500, error.message);
    return reply.code(status).send(body);
  });

  const calls = createCalls(app, service);
  for (const register of areas) {
    register(calls);
  }

  app.post('/vorlan/negotiate', async (request, reply) => {
    try {
      const {account, tenant} = await tenantCall(service(), request);
      const way = service().hub.negotiate(account, tenant);
      return way ?? reply.code(503).send(new Refusal(503, 'The hub is stopped.').body);
    } catch (error) {
      if (error instanceof Refusal) {
        return reply.code(error.status).send(error.body);
      }
      throw error;
    }
  });

  registerControl(app, service);
  app.register(async scope => registerBlobs(scope, service));
  await app.ready();
  return app;
};
