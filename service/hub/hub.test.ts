/*
 * Tests the hub from outside, with the SignalR client library against a service started on any
 * free port. Both tests share that service. Clients sign in for a token, negotiate and open a web
 * socket, so the whole way into the hub is covered.
 */
import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {HubConnectionBuilder, LogLevel} from '@microsoft/signalr';
import {startService} from '../main';
import {signIn} from '../testing/signIn';

let service: Awaited<ReturnType<typeof startService>>;
before(async () => {
  service = await startService({port: 0});
});
after(() => service.close());

const connect = async (accountId: number, tenant: string) => {
  const {access_token: token} = await signIn(service.address, accountId);
  const connection = new HubConnectionBuilder()
    .withUrl(`${service.address}/health/vorlan`, {
      accessTokenFactory: () => token,
      headers: {'X-Tenant-Subdomain': tenant},
    })
    .configureLogging(LogLevel.None)
    .build();
  await connection.start();
  return connection;
};

test('who has a session open hears of new pages, others and other tenants do not', async () => {
  const [ann, ben, outsider] = await Promise.all([
    connect(11, 'highroof'),
    connect(12, 'highroof'),
    connect(13, 'lakeside'),
  ]);
  const heard: unknown[] = [];
  outsider.on('onNotifyContent', notice => heard.push(['outsider', notice]));
  const arrived = new Promise(done => ben.on('onNotifyContent', done));
  // Both joins are awaited before the notice goes out, because the hub sends it only to clients
  // that have session 103 open at that moment.
  await ann.invoke('JoinContent', 103, 11);
  await ben.invoke('JoinContent', 103, 12);

  const notice = {eventType: 100, message: 'A new page has been added.', contentId: 103};
  await ann.invoke('NotifyContent', 103, notice);

  // Ben's copy proves that the notice was sent; only then does the outsider's empty list mean
  // anything.
  assert.deepEqual(await arrived, notice);
  assert.deepEqual(heard, []);
  // A failed call rejects its own promise and leaves the connection open.
  await assert.rejects(ann.invoke('NoSuchMethod'), /no method NoSuchMethod/);
  await Promise.all([ann, ben, outsider].map(one => one.stop()));
});

test('nobody connects without a valid token', async () => {
  const connection = new HubConnectionBuilder()
    .withUrl(`${service.address}/vorlan`, {
      accessTokenFactory: () => 'made-up',
      headers: {'X-Tenant-Subdomain': 'highroof'},
    })
    .configureLogging(LogLevel.None)
    .build();
  // The made-up token is refused while connecting, before any hub method can be called.
  await assert.rejects(connection.start(), /401/);
});
