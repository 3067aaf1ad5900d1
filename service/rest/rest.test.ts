import assert from 'node:assert/strict';
import {after, before, test} from 'node:test';
import {startService} from '../main';
import {type createCaller, signedInCaller} from '../testing/caller';
import {signIn} from '../testing/signIn';

let service: Awaited<ReturnType<typeof startService>>;
let call: ReturnType<typeof createCaller>;
before(async () => {
  service = await startService({port: 0});
  call = await signedInCaller(service.address, 11, '');
});
after(() => service.close());

const control = (path: string, body: object) => call(`/control/${path}`, {method: 'POST', body});

test('each tenant answers in its own way', async () => {
  const table = [
    {tenant: 'highroof', status: 200, body: /"Name":"Ann Berger".*"TenantId":1/},
    {tenant: '', status: 400, body: /No tenant/},
    {tenant: 'nowhere', status: 403, body: /"Error"/},
    {tenant: 'twofactor', status: 403, body: /^TenantRequiresMfa$/},
    {tenant: 'disabled', status: 403, body: /^ProfileDisabled$/},
    {tenant: 'returning', status: 403, body: /^ProfileDisabled$/},
    {tenant: 'restricted', status: 403, body: /"Error"/},
    {tenant: 'broken', status: 500, body: /"Error"/},
  ];
  for (const {tenant, status, body} of table) {
    const answer = await call('/health/api/Account/me', {tenant});
    assert.equal(answer.status, status, tenant);
    assert.match(answer.text, body);
    assert.equal(answer.headers.get('access-control-allow-origin'), 'http://localhost:8081');
  }
  await call('/api/account/tryActivate', {tenant: 'returning', method: 'POST'});
  assert.equal((await call('/api/account/me', {tenant: 'returning'})).status, 200);
});

test('an expired token is refused, and so is a made-up one', async () => {
  const {access_token: token} = await signIn(service.address, 12);
  const asBen = {tenant: 'highroof', token};
  assert.equal((await call('/api/account/me', asBen)).status, 200);
  await control('tokens', {expireNow: true});
  assert.equal((await call('/api/account/me', asBen)).status, 401);
  assert.equal((await call('/api/account/me', {...asBen, token: 'made-up'})).status, 401);
  call = await signedInCaller(service.address, 11, '');
});

test('a prepared answer comes as often as asked, then the real one again', async () => {
  const path = '/api/permissions/tenant';
  await control('answers', {path, status: 500, body: {Error: {Message: 'Out of order'}}});
  const answers = [await call(path, {tenant: 'highroof'}), await call(path, {tenant: 'highroof'})];
  assert.deepEqual(
    answers.map(({status}) => status),
    [500, 200],
  );
  assert.equal(answers[0].json().Error.Message, 'Out of order');
  await control('answers', {path, status: 0});
  await assert.rejects(call(path, {tenant: 'highroof'}));
});

test('a lost network cuts the service off and leaves the controls', async () => {
  await control('network', {isConnected: false});
  await assert.rejects(call('/api/account/pingApi'));
  await assert.rejects(call('/identity/.well-known/openid-configuration'));
  await control('network', {isConnected: true});
  assert.equal((await call('/api/account/pingApi')).status, 200);
});

test('an uploaded file can be read once its blocks are listed, by its address alone', async () => {
  const params = await call(
    '/api/blobs/upload-params?FileName=roof%20one.txt&UploadContentType=1',
    {
      tenant: 'highroof',
    },
  );
  const {url} = params.json();
  const put = (target: string, body: string) => fetch(target, {method: 'PUT', body});
  await put(`${url}&comp=block&blockid=Mg==`, 'roof');
  await put(`${url}&comp=block&blockid=MQ==`, 'High');
  const readAddress = url.split('?')[0];
  assert.equal((await fetch(readAddress)).status, 404);
  const list = '<BlockList><Latest>MQ==</Latest><Latest>Mg==</Latest></BlockList>';
  assert.equal((await put(`${readAddress}?comp=blocklist`, list)).status, 403);
  assert.equal((await put(`${url}&comp=blocklist`, list)).status, 201);
  // The answer got lost.
  assert.equal((await put(`${url}&comp=blocklist`, list)).status, 201);
  const part = await fetch(readAddress, {headers: {Range: 'bytes=4-'}});
  assert.equal(part.status, 206);
  assert.equal(await part.text(), 'roof');
});
