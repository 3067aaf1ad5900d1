import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {HubConnectionBuilder, LogLevel} from '@microsoft/signalr';
import {startService} from '../../main';
import {type createCaller, signedInCaller} from '../../testing/caller';
import {createBrowser, signIn, startSignIn} from '../../testing/signIn';

type Caller = ReturnType<typeof createCaller>;
type Listed = {Id: number; Description: string; FolderId: number | null; IsActive: boolean};

let service: Awaited<ReturnType<typeof startService>>;
let ann: Caller;
let ben: Caller;
before(async () => {
  service = await startService({port: 0});
  ann = await signedInCaller(service.address, 11, 'highroof');
  ben = await signedInCaller(service.address, 12, 'highroof');
});
after(() => service.close());

const list = async (caller: Caller) =>
  (await caller('/api/contents/geosearch?isWebUser=false')).json() as Listed[];
const find = async (caller: Caller, id: number) => (await list(caller)).find(({Id}) => Id === id);
const post = (caller: Caller, path: string, body?: object) => caller(path, {method: 'POST', body});

test('a deleted session leaves the lists of all, tells them, and comes back from the trash', async () => {
  const {access_token: token} = await signIn(service.address, 12);
  const connection = new HubConnectionBuilder()
    .withUrl(`${service.address}/vorlan`, {
      accessTokenFactory: () => token,
      headers: {'X-Tenant-Subdomain': 'highroof'},
    })
    .configureLogging(LogLevel.None)
    .build();
  const told = new Promise(done => connection.on('onNotifyContentDeleted', done));
  await connection.start();

  assert.equal((await ben('/api/contents/101', {method: 'DELETE'})).status, 403);
  assert.equal((await ann('/api/contents/101', {method: 'DELETE'})).status, 200);
  assert.deepEqual(await told, {contentID: 101});
  assert.equal(await find(ben, 101), undefined);

  const query = JSON.stringify({
    Sorting: {Column: 'CreatedOn', Order: 'desc'},
    Filtering: {GeneralFilter: 'gable'},
  });
  const trash = await ann(
    `/api/contents?pageNumber=1&pageSize=25&searchQuery=${encodeURIComponent(query)}&isDeleted=true`,
  );
  assert.deepEqual(
    trash.json().map(({Id}: Listed) => Id),
    [101],
  );
  await post(ann, '/api/contents/restorecontent/101');
  assert.ok(await find(ben, 101));
  await connection.stop();
});

test('a session moves only between folders that allow it, and for its user alone', async () => {
  const move = (fromFolderId: number | null, toFolderId: number | null) =>
    post(ann, '/api/contentfolder/switchContentFolder', {contentId: 103, fromFolderId, toFolderId});
  assert.equal((await move(null, 604)).status, 403);
  assert.equal((await move(null, 605)).status, 200);
  assert.equal((await find(ann, 103))?.FolderId, 605);
  assert.equal((await find(ben, 103))?.FolderId, null);
  assert.equal((await move(605, null)).status, 200);
  assert.equal((await find(ann, 103))?.FolderId, null);
});

test('who leaves a folder leaves its sessions out of sight, not those of their own', async () => {
  const leave = {FolderId: 601, UserId: 11};
  assert.equal((await post(ann, '/api/folders/leave', {...leave, UserId: 12})).status, 400);
  assert.equal((await post(ann, '/api/folders/leave', leave)).status, 200);
  const folders = (await ann('/api/folders')).json() as {Id: number}[];
  assert.ok(!folders.some(({Id}) => Id === 601));
  assert.ok((await list(ann)).every(({FolderId}) => FolderId !== 601));
});

test('a session that ran out too often waits for an administrator', async () => {
  await post(ann, '/api/contents/activate', {ContentId: 105});
  await post(ann, '/api/contents/activate', {ContentId: 106});
  assert.equal((await find(ann, 105))?.IsActive, true);
  assert.equal((await find(ann, 106))?.IsActive, false);
});

test('an invitation leads a stranger into the tenant and the session, once asked for', async () => {
  const browser = createBrowser(service.address);
  const nils = '00000000-0000-4000-8000-000000000017';
  const {page} = await startSignIn(browser, {inviteToken: 'welcome-nils', subdomain: 'highroof'});
  await browser.visit(page.url, {account: nils});
  const caller = await signedInCaller(service.address, 17, 'highroof');
  assert.deepEqual(await list(caller), []);
  const joined = await post(caller, '/api/account/completeLoginViaInvite', {token: 'welcome-nils'});
  assert.equal(joined.json(), 103);
  assert.ok(await find(caller, 103));
  const other = await post(caller, '/api/account/completeLoginViaInvite', {token: 'welcome-ben'});
  assert.equal(other.status, 404);
});

test('the world holds as many sessions as asked for', async () => {
  await post(ann, '/control/world', {sessions: 5000});
  assert.equal((await list(ann)).length, 5000);
});
