/*
 * Registers the /control routes through which a test or the control page plays the client's
 * surroundings: devices, faults, hub events, other participants and sample data. Handlers fetch
 * the running service on each request and change its switches, world or parts in place, so nothing
 * is stored here. POST bodies pass through one small helper, while device events go on to the
 * registry that writes them to open browser streams. The routes can be called in any order, and
 * the reset route puts the service back to a fresh state.
 */
import {randomUUID} from 'node:crypto';
import {fileURLToPath} from 'node:url';
import type {FastifyInstance} from 'fastify';
import {notify} from '../rest/areas/notifications/notify';
import {removeParticipant} from '../rest/areas/workspace/participants';
import {setPresentation} from '../rest/areas/workspace/presentation';
import {sendFile} from '../sendFile';
import type {Service} from '../service';
import {fillCalendars} from '../world/calendars/manyEvents';
import {withManyMessages} from '../world/chatSamples';
import {fillWithForms} from '../world/forms/manyForms';
import {withManyAnswers, withManyQuestions} from '../world/forms/measuredForms';
import {fillHomePage} from '../world/homePage';
import {withManyPulses} from '../world/measurements';
import {manyPages} from '../world/mediaSamples';
import {createNotifications, happened, kind} from '../world/notifications';
import {createSessions} from '../world/sessions';
import {createWorld} from '../world/world';
import {registerHealthStore} from './healthStore';
import {createSwitches} from './switches';

/**
 * Resolved against this module and not the working directory, so the page's files are found
 * wherever the service is started from.
 */
const folder = fileURLToPath(new URL('.', import.meta.url));

/** "Balcony, Elm Row 3" of Ann */
const sessionOfManyPages = 113;

/**
 * Fields arrive unchecked, so handlers convert or cast them. Flags must be real JSON booleans:
 * Boolean('false') is true.
 */
type Given = Record<string, unknown>;

/** Whoever builds or tests the client plays the outside world through these. */
export const registerControl = (app: FastifyInstance, service: () => Service) => {
  // A missing body becomes an empty object, so handlers can destructure it. A handler without a
  // result answers {}, which the control page needs because it parses replies as JSON.
  const post = (path: string, act: (given: Given) => unknown) =>
    app.post(`/control/${path}`, async ({body}) => (await act((body ?? {}) as Given)) ?? {});

  for (const [path, file] of [
    ['/control', 'page.html'],
    ['/control/page.css', 'page.css'],
    ['/control/page.js', 'page.js'],
  ]) {
    app.get(path, async (request, reply) => {
      // sendFile writes to the raw response, so Fastify must not send a reply as well.
      reply.hijack();
      await sendFile(folder, file, request.raw, reply.raw);
    });
  }

  // Devices: browsers that play a phone.
  app.get('/control/device', (request, reply) => {
    // Blank entries are dropped later: "a,,b" subscribes to a and b, and no topics at all gives an
    // empty list.
    const {device, topics = ''} = request.query as {device?: string; topics?: string};
    if (!device) {
      return reply.code(400).send({Error: {Message: 'Say which device you are.'}});
    }
    // From here on the raw stream belongs to the device registry and stays open for later events.
    // The 400 above has to come first, because Fastify no longer sends replies after this.
    reply.hijack();
    reply.raw.writeHead(200, {'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store'});
    const {devices, switches} = service();
    devices.listen(device, topics.split(',').filter(Boolean), reply.raw, switches.isConnected);
  });
  app.get('/control/devices', () => service().devices.list());
  post('topics', ({device, topic, isSubscribed}) =>
    service().devices.setTopic(String(device), String(topic), Boolean(isSubscribed)),
  );
  post('push', ({topic, device, message, how = 'foreground'}) => {
    // The caller's message is spread last, so its own messageId or data replaces the generated
    // one.
    const detail = {message: {messageId: randomUUID(), data: {}, ...(message as object)}, how};
    // Both filters apply when both are given: the device must then also follow the topic. With
    // neither, the push goes to all open streams.
    const to = {device, topic} as {device?: string; topic?: string};
    return {reached: service().devices.send('push', detail, to)};
  });
  post('link', ({device, url}) => ({
    reached: service().devices.send('link', {url}, {device: device as string | undefined}),
  }));
  post('back', ({device}) => ({
    reached: service().devices.send('back', {}, {device: device as string | undefined}),
  }));
  post('call', ({device, action}) => ({
    reached: service().devices.send('call', {action}, {device: device as string | undefined}),
  }));
  post('headset', ({device, name, isPlugged}) => ({
    reached: service().devices.send(
      'headset',
      {name, isPlugged},
      {device: device as string | undefined},
    ),
  }));

  // What goes wrong in real life.
  post('network', ({isConnected}) => service().setNetwork(Boolean(isConnected)));
  // Prepared answers match by the start of the path, ignoring case, and the oldest match wins. For
  // example, {path: '/api', status: 500, times: 2} is used for two matching calls and then
  // removed. Without a method any method matches; status 0 cuts the connection.
  post('answers', ({method, path, status, body, times = 1, delay = 0}) => {
    service().switches.answers.push({
      method: method as string | undefined,
      path: String(path),
      status: Number(status),
      body,
      times: Number(times),
      delay: Number(delay),
    });
  });
  app.delete('/control/answers', async () => {
    service().switches.answers = [];
    return {};
  });
  post('tokens', ({expireNow, lifetime, refuseRefresh}) => {
    const {switches, identity, world} = service();
    if (expireNow) {
      identity.expireTokens();
      for (const blob of world.blobs.values()) {
        // Zero lies before any current clock time, so the write permits of blobs run out together
        // with the tokens.
        blob.writableUntil = 0;
      }
    }
    // Compared with undefined, so that a lifetime of 0 or a refuseRefresh of false still takes
    // effect.
    if (lifetime !== undefined) {
      switches.tokenLifetime = Number(lifetime);
    }
    if (refuseRefresh !== undefined) {
      switches.isRefreshRefused = Boolean(refuseRefresh);
    }
  });

  // The hub.
  post('hub', ({isStopped}) => {
    service().hub.stop(Boolean(isStopped));
  });
  post('event', ({name, args = [], userId, contentId}) =>
    service().hub.send(String(name), args as unknown[], {
      userIds: userId === undefined ? undefined : [Number(userId)],
      contentId: contentId as number | undefined,
    }),
  );
  app.get('/control/hub', () => service().hub.connected());

  // Other services of the phone's makers. A client without a network can't reach them either.
  const publish = (path: string, read: () => unknown) =>
    app.get(`/control/${path}`, async ({query}, reply) => {
      // A request counts as the client's when its query has a "client" key, whatever the value.
      // While the network is off it gets a 503; the control page asks without the key and still
      // sees the data.
      const isCut = !service().switches.isConnected && 'client' in (query as object);
      return isCut ? reply.code(503).send() : read();
    });
  publish('remote-config', () => service().switches.remoteConfig);
  // Replaces the whole configuration, so callers must send the keys they want to keep. The store
  // route below merges instead.
  app.put('/control/remote-config', async ({body}) => {
    service().switches.remoteConfig = body as Record<string, string>;
    return {};
  });
  publish('store', () => service().switches.store);
  app.put('/control/store', async ({body}) => {
    Object.assign(service().switches.store, body);
    return {};
  });

  app.get('/control/depth-scanner', () => ({isAvailable: service().switches.hasDepthScanner}));
  post('depth-scanner', ({isAvailable}) => {
    service().switches.hasDepthScanner = Boolean(isAvailable);
  });
  registerHealthStore(app, service);

  // What the client did.
  post('notes', ({kind, detail}) => {
    service().switches.notes.push({kind: String(kind), detail, at: new Date().toISOString()});
  });
  app.get('/control/notes', () => service().switches.notes);
  app.get('/control/messages', () => service().world.sentMessages);
  app.get('/control/calls', () => service().switches.calls);

  // What others do in a session.
  post('presentation', ({contentId, presenterId = null}) =>
    setPresentation(service(), Number(contentId), presenterId as number | null),
  );
  post('participants', ({contentId, count, isLively}) =>
    service().played.set(Number(contentId), Number(count), Boolean(isLively)),
  );
  post('removal', ({contentId, userId}) =>
    removeParticipant(service(), Number(contentId), Number(userId)),
  );

  post('notification', ({userId, tenantId = 1, description}) =>
    notify(service(), {
      userId: Number(userId),
      tenantId: Number(tenantId),
      type: kind.shareContent,
      notificationType: happened.shareContent,
      description: String(description),
    }),
  );

  // Fields that are absent leave their part of the world alone. The order matters for forms:
  // "answered" and "questions" work on the forms as the "forms" step left them. "answers" is read
  // only together with "forms" and does nothing alone.
  post('world', given => {
    const {sessions, pages, forms, answers, answered, questions, messages, events} = given;
    const {creationLimit} = given;
    const {world} = service();
    if (given.notifications !== undefined) {
      world.notifications = createNotifications(Number(given.notifications));
    }
    if (given.homePage !== undefined) {
      fillHomePage(world, given.homePage as Parameters<typeof fillHomePage>[1]);
    }
    if (given.pulses !== undefined) {
      world.measurements = withManyPulses(world.measurements, Number(given.pulses));
    }
    if (creationLimit !== undefined) {
      world.tenants[0].creationLimit = Number(creationLimit);
    }
    if (sessions !== undefined) {
      world.sessions = createSessions(Number(sessions));
    }
    if (pages !== undefined) {
      // The session's earlier pages are removed first, so asking for 50 and then 20 doesn't add
      // up; other sessions keep theirs.
      world.media.pages = [
        ...world.media.pages.filter(({contentId}) => contentId !== sessionOfManyPages),
        ...manyPages(sessionOfManyPages, Number(pages)),
      ];
    }
    if (events !== undefined) {
      fillCalendars(world, Number(events));
    }
    if (messages !== undefined) {
      world.chats = withManyMessages(world.chats, Number(messages));
    }
    if (forms !== undefined) {
      fillWithForms(world.forms, sessionOfManyPages, Number(forms), Number(answers ?? 0));
    }
    if (answered !== undefined) {
      const many = answered as {forms: number; answers: number};
      world.forms = withManyAnswers(world.forms, many.forms, many.answers);
    }
    if (questions !== undefined) {
      world.forms = withManyQuestions(world.forms, Number(questions));
    }
  });
  post('reset', () => {
    const running = service();
    running.world = createWorld(running.address);
    // Copied into the existing object, so code that holds a reference to the switches sees the
    // fresh values too.
    Object.assign(running.switches, createSwitches(running.address));
    running.identity.forgetEverybody();
    running.hub.stop(false);
    running.hub.drop();
    for (const part of [running.rooms, running.phones, running.played, running.recordings]) {
      part.forget();
    }
    running.roomSocket.drop();
    // Only the subscriptions go; the browsers' streams stay open and can still be reached without
    // a topic.
    running.devices.forgetTopics();
    running.setNetwork(true);
  });
};
