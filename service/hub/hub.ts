/*
 * Keeps the live client connections and carries messages in both directions. A client first
 * negotiates, which stores its account and tenant under a random token; the upgrade then finds
 * them by that token and attaches the socket. From there on, incoming messages are looked up among
 * the hub methods, and events go out to the connections that fit an audience. All of this works on
 * one map of clients, whose entries go when their socket closes or when everything is dropped.
 */
import {randomUUID} from 'node:crypto';
import type {IncomingMessage} from 'node:http';
import type {Duplex} from 'node:stream';
import {type WebSocket, WebSocketServer} from 'ws';
import {recordCall} from '../control/switches';
import type {Service} from '../service';
import type {Account, Tenant} from '../world/types';
import {hubMethods} from './hubMethods';

/** One signed-in client, from its first question on. */
export type HubClient = {
  account: Account;
  tenant: Tenant;
  /**
   * Missing between negotiation and upgrade. Once it is set, the same connection token can't open
   * a second socket.
   */
  socket?: WebSocket;
  /** The sessions whose events this client gets. */
  contents: Set<number>;
  /** The users whose calendars it watches. */
  calendars: Set<number>;
};

/** Everything given must fit; with nothing given everybody hears it. */
export type Audience = {
  /**
   * An empty list fits nobody, whereas leaving the field out sets no condition.
   */
  userIds?: number[];
  /** those who have this session open */
  contentId?: number;
  tenantId?: number;
  /** those who watch the calendar of one of these users */
  calendarsOf?: number[];
  /**
   * Compared as an object, so another connection of the same account still gets the event.
   */
  except?: HubClient;
};

type Message = {type: number; target?: string; invocationId?: string; arguments?: unknown[]};

/**
 * Each JSON message ends with this character, which is how several can share one web socket frame.
 */
const endOfMessage = '\x1e';
const kind = {invocation: 1, completion: 3, ping: 6, close: 7};
const pingEvery = 10_000;

/** The live connections, spoken to in the SignalR protocol (JSON over web sockets). */
export const createHub = (service: () => Service) => {
  const clients = new Map<string, HubClient>();
  const sockets = new WebSocketServer({noServer: true});
  const state = {isStopped: false};

  const say = (socket: WebSocket | undefined, message: object) => {
    // Without a socket both sides are undefined and the test passes; the optional call inside then
    // does nothing.
    if (socket?.readyState === socket?.OPEN) {
      socket?.send(JSON.stringify(message) + endOfMessage);
    }
  };

  const send = (event: string, args: unknown[], audience: Audience = {}) => {
    const {userIds, contentId, tenantId, calendarsOf, except} = audience;
    for (const client of clients.values()) {
      // The conditions add up: with contentId 103 and tenantId 1, a client of tenant 1 that has
      // not opened session 103 hears nothing.
      const isMeant =
        client !== except &&
        (!userIds || userIds.includes(client.account.id)) &&
        (contentId === undefined || client.contents.has(contentId)) &&
        (tenantId === undefined || client.tenant.id === tenantId) &&
        (!calendarsOf || calendarsOf.some(id => client.calendars.has(id)));
      if (isMeant) {
        say(client.socket, {type: kind.invocation, target: event, arguments: args});
      }
    }
  };

  const invoke = async (client: HubClient, message: Message) => {
    const {target = '', invocationId, arguments: args = []} = message;
    // A call without an invocationId expects no reply, so neither its result nor its error is sent
    // back.
    const answer = (more: object) =>
      invocationId && say(client.socket, {type: kind.completion, invocationId, ...more});
    // One of the client's methods begins with a small letter.
    const method = hubMethods[target.toLowerCase()];
    let status = 200;
    try {
      if (!method) {
        throw new Error(`The hub has no method ${target}.`);
      }
      // JSON leaves out undefined values, so a method that returns nothing is answered with null
      // to keep the result field.
      answer({result: (await method({service: service(), client}, ...args)) ?? null});
    } catch (error) {
      // An unknown method and one that throws end alike: the caller gets the message as an error,
      // the connection stays open, and the call is recorded with 400.
      status = 400;
      answer({error: (error as Error).message});
    }
    recordCall(service().switches, {
      method: 'HUB',
      path: target,
      status,
      tenant: client.tenant.subdomain,
      user: client.account.name,
    });
  };

  const open = (id: string, client: HubClient, socket: WebSocket) => {
    client.socket = socket;
    let isGreeted = false;
    const ping = setInterval(() => say(socket, {type: kind.ping}), pingEvery);
    socket.on('error', () => socket.terminate());
    socket.on('close', () => {
      clearInterval(ping);
      clients.delete(id);
    });
    socket.on('message', data => {
      // The text after the last end mark is empty, and the filter removes it.
      for (const text of data.toString().split(endOfMessage).filter(Boolean)) {
        let message: Message & {protocol?: string};
        try {
          message = JSON.parse(text);
        } catch {
          return socket.close(1003);
        }
        // The first message must be the handshake, which names its protocol. An empty object
        // accepts it; after a refusal the next message is again read as a handshake, never as a
        // call.
        if (!isGreeted) {
          isGreeted = message.protocol === 'json';
          say(socket, isGreeted ? {} : {error: 'This hub speaks the json protocol only.'});
        } else if (message.type === kind.invocation) {
          // Not awaited, so a slow method doesn't hold up later messages. Answers may overtake
          // each other, and the invocationId tells them apart.
          void invoke(client, message);
        } else if (message.type === kind.close) {
          socket.close();
        }
      }
    });
  };

  /** Ends all connections without a word, as a lost network does. */
  const drop = () => {
    for (const {socket} of clients.values()) {
      socket?.terminate();
    }
    // The connection tokens go as well, so every client has to negotiate again before it can come
    // back.
    clients.clear();
  };

  return {
    send,

    /** The first question of a client: may it come, and by which way? */
    negotiate: (account: Account, tenant: Tenant) => {
      if (state.isStopped) {
        return null;
      }
      // Browsers put no headers on a web socket: user and tenant are remembered from here.
      const connectionToken = randomUUID();
      clients.set(connectionToken, {account, tenant, contents: new Set(), calendars: new Set()});
      return {
        negotiateVersion: 1,
        connectionId: randomUUID(),
        connectionToken,
        availableTransports: [{transport: 'WebSockets', transferFormats: ['Text']}],
      };
    },

    upgrade: async (request: IncomingMessage, socket: Duplex, head: Buffer) => {
      // The request holds only a path and a query; the base is there because URL can't parse them
      // without one.
      const {searchParams} = new URL(request.url ?? '', 'http://hub');
      const id = searchParams.get('id') ?? '';
      const client = clients.get(id);
      const token =
        searchParams.get('access_token') ?? request.headers.authorization?.replace(/^Bearer /, '');
      // The switch and the stop are tested after this wait, so a change made during it still
      // counts.
      const account = token && (await service().identity.accountOf(token));
      if (!service().switches.isConnected) {
        socket.destroy();
      } else if (state.isStopped || !client || client.socket || account !== client.account) {
        // An upgrade has no response object, so the refusal is written to the socket as raw HTTP.
        // The token must belong to the very account that negotiated.
        socket.end('HTTP/1.1 401 Unauthorized\r\nConnection: close\r\n\r\n');
      } else {
        sockets.handleUpgrade(request, socket, head, opened => open(id, client, opened));
      }
    },

    drop,

    // Stopping ends the present connections and refuses new ones; starting again only lifts the
    // refusal.
    stop: (isStopped: boolean) => {
      state.isStopped = isStopped;
      if (isStopped) {
        drop();
      }
    },

    connected: () =>
      [...clients.values()]
        .filter(({socket}) => socket)
        .map(({account, tenant, contents}) => ({
          user: account.name,
          userId: account.id,
          tenant: tenant.subdomain,
          contents: [...contents],
        })),
  };
};

export type Hub = ReturnType<typeof createHub>;
