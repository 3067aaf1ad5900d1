/*
 * Sorts plain requests and web socket upgrades by the start of their path. What is neither a
 * control nor a service path gets the client's files. Control requests go to the REST listener
 * even while the network switch is off, but service requests then lose their socket. Service
 * requests in progress are kept in one shared set, so that a cut can break them off halfway.
 */
import type {IncomingMessage, RequestListener, ServerResponse} from 'node:http';
import type {Duplex} from 'node:stream';
import {sendClient} from './clientFiles';
import {answerAsPrepared} from './control/switches';
import {allowOrigin, answerPreflight, isOnOwnMachine} from './cors';
import type {Service} from './service';

/**
 * The prefix must end at a slash or at the end of the path: /api/users and /chat-service match,
 * /apix does not.
 */
const servicePaths = /^\/(api|identity|[a-z]+(-[a-z]+)*-service|vorlan|blobs|files)(?=\/|$)/i;
const controlPaths = /^\/control(?=\/|$)/;

/** The health edition calls the same service with "/health" in front of each path. */
export const withoutEditionPath = (url: string) => {
  // /health/api/users becomes /api/users, while /health/about keeps its prefix because the rest is
  // no service path.
  const rest = url.replace(/^\/health(?=\/)/i, '');
  return servicePaths.test(rest.split('?')[0]) ? rest : url;
};

type Doors = {rest: RequestListener; identity: RequestListener};

/** Who answers: the client's files and the controls always, the service only with a network. */
export const createFront = (service: Service, doors: Doors, clientFolder?: string) => {
  const underWay = new Set<IncomingMessage>();

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    request.url = withoutEditionPath(request.url ?? '/');
    const path = request.url.split('?')[0];
    const isControl = controlPaths.test(path);
    const {origin} = request.headers;
    if (isControl && origin && !isOnOwnMachine(origin)) {
      return void response.writeHead(403).end('The controls are for pages of this machine.');
    }
    if (!isControl && !servicePaths.test(path)) {
      return sendClient(clientFolder, request, response);
    }
    if (!isControl) {
      if (!service.switches.isConnected) {
        // Closing without a status line looks like a network failure to the caller, not like an
        // HTTP error.
        return void request.socket.destroy();
      }
      underWay.add(request);
      // The close event follows finished and broken answers alike, so the set holds unfinished
      // requests only.
      response.on('close', () => underWay.delete(request));
    }
    // The identity server has rules of its own for callers from other origins.
    const isIdentity = /^\/identity(?=\/|$)/i.test(path);
    if (!isIdentity) {
      allowOrigin(request, response);
    }
    if (request.method === 'OPTIONS' && !isIdentity) {
      return answerPreflight(request, response);
    }
    // Preflights for the identity server get this far and must reach it without a prepared answer.
    const isPrepared =
      !isControl &&
      request.method !== 'OPTIONS' &&
      (await answerAsPrepared(service.switches, path, request, response));
    if (!isPrepared) {
      (isIdentity ? doors.identity : doors.rest)(request, response);
    }
  };

  return {
    answer: (request: IncomingMessage, response: ServerResponse) => {
      answer(request, response).catch(error => {
        console.error(error);
        // Headers may have gone out already, so the connection is broken off instead of sending an
        // error status.
        response.destroy();
      });
    },
    upgrade: (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      // An error event without a listener would be thrown and could end the process.
      socket.on('error', () => socket.destroy());
      const path = withoutEditionPath(request.url ?? '/').split('?')[0];
      if (/^\/vorlan\/?$/i.test(path)) {
        service.hub.upgrade(request, socket, head).catch(() => socket.destroy());
      } else if (/^\/conference-service\/?$/i.test(path)) {
        service.roomSocket.upgrade(request, socket, head);
      } else {
        socket.destroy();
      }
    },
    /** A lost network takes the answers that are still on their way with it. */
    cut: () => {
      for (const request of underWay) {
        request.socket.destroy();
      }
    },
  };
};
