import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {HubConnectionBuilder, LogLevel} from '@microsoft/signalr';
import {startService} from '../../../main';
import {type createCaller, signedInCaller} from '../../../testing/caller';
import {signIn} from '../../../testing/signIn';

type Caller = ReturnType<typeof createCaller>;

let service: Awaited<ReturnType<typeof startService>>;
let ann: Caller;
let ben: Caller;
before(async () => {
  service = await startService({port: 0});
  ann = await signedInCaller(service.address, 11, 'highroof');
  ben = await signedInCaller(service.address, 12, 'highroof');
});
after(() => service.close());

const formsOf = async (caller: Caller, contentId: number) =>
  (await caller(`/api/contentform/getformsbycontentid/${contentId}?contentId=${contentId}`)).json();
const answer = (more: object) => ({
  UserId: 12,
  ContentId: 103,
  ContentFormId: 508,
  FormControlId: 5101,
  PageId: null,
  Timestamp: -1,
  OptionsIds: [51012],
  FormTabsIds: [5110, 5120],
  CreatedOn: new Date().toISOString(),
  ...more,
});
const post = (caller: Caller, path: string, body: object) => caller(path, {method: 'POST', body});

test('an answer reaches everybody in the session, and can ask for a further form', async () => {
  const {access_token: token} = await signIn(service.address, 11);
  const connection = new HubConnectionBuilder()
    .withUrl(`${service.address}/vorlan`, {
      accessTokenFactory: () => token,
      headers: {'X-Tenant-Subdomain': 'highroof'},
    })
    .configureLogging(LogLevel.None)
    .build();
  const told: unknown[] = [];
  connection.on('onAnswerStatusUpdatedForMobile', change => told.push(change.FormAnswerStatus));
  const attached = new Promise<void>(done => connection.on('onFormAttached', done));
  await connection.start();
  await connection.invoke('JoinContent', 103, 11);

  const stored = await post(ben, '/api/formanswers', answer({}));
  assert.deepEqual(stored.json().FormTabAnswers[0], {FormTabId: 5110, FormTabName: 'North side'});
  await attached;
  assert.deepEqual(told, [0]);
  assert.ok((await formsOf(ann, 103)).some(({Name}: {Name: string}) => Name === 'Damage report'));
  await connection.stop();

  const path = '/api/mobileforms/getcontentformsanswers?contentId=103&userId=12';
  assert.equal((await ben(path)).json().length, 1);
  const later = new Date(Date.now() + 5000).toUTCString();
  assert.equal((await ben(`${path}&lastUpdated=${encodeURIComponent(later)}`)).json().length, 0);
});

test('what the caller may not do is refused', async () => {
  const gus = await signedInCaller(service.address, 15, 'highroof');
  const attach = {ContentId: 103, FormId: 53};
  assert.equal((await post(gus, '/api/contentform/attachformtocontent', attach)).status, 403);
  assert.equal((await post(ben, '/api/formanswers', answer({UserId: 11}))).status, 403);
  assert.equal((await post(ben, '/api/formanswers', answer({ContentFormId: 501}))).status, 404);
  const record = {method: 'DELETE'};
  assert.equal((await ben('/api/contentformrecord/remove/901', record)).status, 403);
});
