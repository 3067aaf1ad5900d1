/*
 * Checks the calls of a session from outside, against one running service that the tests here
 * share. Each participant signs in, joins over the hub, fetches a room token and opens a
 * WebSocket; the tests then compare what the others hear. They all use the same session, so each
 * test lets its participants leave at the end, or the next one would find them there.
 */
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {HubConnectionBuilder, LogLevel} from '@microsoft/signalr';
import {WebSocket} from 'ws';
import {startService} from '../main';
import {createCaller} from '../testing/caller';
import {signIn} from '../testing/signIn';

const [ann, ben, gus] = [11, 12, 15];
const session = 103;

let service: Awaited<ReturnType<typeof startService>>;
before(async () => {
  // Port 0 lets the system choose a free one; service.address tells which.
  service = await startService({port: 0});
});
after(() => service.close());

type Message = Record<string, unknown>;

/** Somebody with the session open and in the room of its call. */
const enter = async (accountId: number) => {
  const {access_token: token} = await signIn(service.address, accountId);
  const hub = new HubConnectionBuilder()
    .withUrl(`${service.address}/vorlan`, {
      accessTokenFactory: () => token,
      headers: {'X-Tenant-Subdomain': 'highroof'},
    })
    .configureLogging(LogLevel.None)
    .build();
  await hub.start();
  await hub.invoke('JoinContent', session, accountId);
  await hub.invoke('JoinMedia', session, accountId, 2);

  const call = createCaller(service.address, token, 'highroof');
  const {access_token} = (await call(`/api/contents/getjitsitoken?roomName=${session}`)).json();
  const line = new WebSocket(
    `${service.address.replace('http', 'ws')}/conference-service?room=${session}&token=${access_token}`,
  );
  const heard: Message[] = [];
  const waiting: [keyof Message, (message: Message) => void][] = [];
  line.on('message', data => {
    const message = JSON.parse(data.toString());
    heard.push(message);
    for (const [name, resolve] of waiting) {
      if (name in message) {
        resolve(message);
      }
    }
  });
  // Looks first among the messages already heard, so one that came early is not missed, and waits
  // only if none has the name. A second hears('left') gives the same first message again.
  const hears = (name: string) =>
    heard.find(message => name in message) ??
    new Promise<Message>(resolve => waiting.push([name, resolve]));
  const {id} = (await hears('welcome')).welcome as {id: string};
  const say = (message: object) => line.send(JSON.stringify(message));
  say({join: {}});
  await hears('joined');
  const leave = async () => {
    // 1000 tells the service that this is on purpose; after another code it would keep the member
    // in the room for 20 seconds.
    line.close(1000);
    await hub.stop();
  };
  return {id, call, hub, say, hears, heard, leave, token: access_token};
};

test('the room says who sends what, and lets nobody in with a token of another one', async () => {
  const [one, other] = [await enter(ann), await enter(ben)];
  assert.match(other.id, /^12-/);
  // The sender claims to be somebody else, and the service must put the member's own id in its
  // place.
  other.say({from: one.id, command: {name: 'conference.takingSnapshot', value: '11'}});
  assert.equal((await one.hears('command')).from, other.id);

  // The token was made for room 103, so asking for 101 with it must fail before the WebSocket
  // opens.
  const stranger = new WebSocket(
    `${service.address.replace('http', 'ws')}/conference-service?room=101&token=${one.token}`,
  );
  const refusal = await new Promise<Error>(resolve => stranger.on('error', resolve));
  assert.match(refusal.message, /401/);
  await Promise.all([one.leave(), other.leave()]);
});

test('who comes again from another device was never gone for the others', async () => {
  const [other, old] = [await enter(ben), await enter(ann)];
  const again = await enter(ann);
  await Promise.all([old.hears('kicked'), other.hears('left')]);
  // Only arrivals and departures remain, in the order they were heard: the first stay arrives, the
  // second arrives, and only then the first one leaves.
  const news = other.heard.map(({arrived, left}) => (arrived as {id: string})?.id ?? left);
  assert.deepEqual(news.filter(Boolean), [old.id, again.id, old.id]);
  await Promise.all([other.leave(), old.leave(), again.leave()]);
});

test('only who leads the call steers the phones in it, and records', async () => {
  const [owner, guest] = [await enter(ann), await enter(gus)];
  // Listens before the refused calls. A promise keeps its first value, so if the guest's
  // IncreaseImage had been passed on, this would hold 11 and not 15.
  const asked = new Promise(resolve => guest.hub.on('onImageIncreased', (_, id) => resolve(id)));
  await assert.rejects(guest.hub.invoke('IncreaseImage', session, ann), /presenter/);
  await assert.rejects(guest.hub.invoke('FlashTurnOn', session, ann, true), /presenter/);
  await owner.hub.invoke('IncreaseImage', session, gus);
  assert.equal(await asked, gus);

  const body = {contentId: session, serverName: '', recordId: 0, selectedUserId: gus};
  const path = '/api/recording/PrepareRecording';
  assert.equal((await guest.call(path, {method: 'POST', body})).status, 403);
  const prepared = (await owner.call(path, {method: 'POST', body})).json();
  assert.equal(prepared.State, 'PENDING');
  // The recorder comes into the call and tells that it is ready.
  assert.match(String((await owner.hears('command')).from), /^recorder_/);
  await Promise.all([owner.leave(), guest.leave()]);
});

test('a call ends a minute after the last one has gone', async context => {
  const last = await enter(ann);
  await last.call('/api/contents/setpresenter', {
    method: 'POST',
    body: {ContentId: session, PresenterId: ann},
  });
  const {presenters} = service.getWorld().workspace;
  await last.hub.stop();
  // Must come before the leave that starts the minute, so that the test moves that timer. Leaving
  // by message keeps the socket open, and 'gone' is said after the timer is set: 59 seconds are
  // too few, 61 are enough.
  context.mock.timers.enable({apis: ['setTimeout']});
  last.say({leave: true});
  await last.hears('gone');
  context.mock.timers.tick(59_000);
  assert.ok(presenters.has(session));
  context.mock.timers.tick(2_000);
  assert.ok(!presenters.has(session));
  context.mock.timers.reset();
  await last.leave();
});
