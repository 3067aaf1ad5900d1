/*
 * Tests the media calls over HTTP against a running service, as two signed-in users, ann and ben,
 * who have different rights in session 101. One service serves all tests, and its world is reset
 * before each, so the fixed ids of folders and pages hold and no test depends on another. The
 * helpers fetch lists, reduce them to ids or give the status of a change.
 */
import assert from 'node:assert/strict';
import {readFileSync} from 'node:fs';
import {after, before, beforeEach, test} from 'node:test';
import {startService} from '../../../main';
import {type createCaller, signedInCaller} from '../../../testing/caller';

type Caller = ReturnType<typeof createCaller>;
type Page = {Id: number; Name: string; FolderId: number | null; PdfPageIndex: number | null};
type Folder = {Id: number; ParentId: number | null; Name: string};

let service: Awaited<ReturnType<typeof startService>>;
let ann: Caller;
let ben: Caller;
before(async () => {
  // Port 0 lets the system pick a free port, so the tests take the address from the service.
  service = await startService({port: 0});
});
after(() => service.close());
beforeEach(async () => {
  // The reset has to come before the sign-ins, which belong to the world it sets up.
  await fetch(`${service.address}/control/reset`, {method: 'POST'});
  ann = await signedInCaller(service.address, 11, 'highroof');
  ben = await signedInCaller(service.address, 12, 'highroof');
});

const list = async <Item extends {Id: number}>(caller: Caller, path: string) =>
  (await caller(path)).json() as Item[];
const pages = (caller: Caller, path = '/api/pages/bycontent/101') => list<Page>(caller, path);
const folders = (caller: Caller, path = '/api/pagefolder/bycontent/101') =>
  list<Folder>(caller, path);
const idsOf = (items: {Id: number}[]) => items.map(({Id}) => Id);
const send = async (caller: Caller, method: string, path: string, body?: unknown) =>
  (await caller(path, {method, body})).status;

test('a private folder and its pages are there for those who may open it', async () => {
  // deepEqual compares the order too, so this also fixes the order in which folders are listed.
  assert.deepEqual(idsOf(await folders(ben)), [4101, 4102, 4103, 4104, 4106]);
  const seen = idsOf(await pages(ben));
  assert.ok(seen.includes(3126) && !seen.includes(3125));
  // A page in a folder closed to ben is a 404, as if it did not exist, while the folder he does
  // see gives a 403 for lack of the right to manage it.
  assert.equal((await ben('/api/pages/3125')).status, 404);
  assert.equal(await send(ben, 'PUT', '/api/pageFolder/setPrivacy', {folderId: 4106}), 403);

  // The new entry replaces the one ben had for this folder, and with it the folder leaves his list
  // but not ann's.
  const rights = [{userId: 12, permissions: [2]}];
  assert.equal(await send(ann, 'POST', '/api/pageFolderPermissions/4106', rights), 200);
  assert.ok(!idsOf(await folders(ben)).includes(4106));
  assert.ok(idsOf(await folders(ann)).includes(4106));
});

test('a folder takes all that lies in it to the trash and back', async () => {
  assert.equal(await send(ben, 'DELETE', '/api/pagefolder/4101'), 403);
  assert.equal(await send(ann, 'DELETE', '/api/pagefolder/4101'), 200);
  // Deleting 4101 alone also takes the folders 4102 and 4103 out of the list.
  assert.ok(!(await folders(ann)).some(({Id}) => [4101, 4102, 4103].includes(Id)));
  assert.ok(idsOf(await pages(ann, '/api/pages/101/deleted')).includes(3124));

  // Only the inner folder is restored while 4101 stays in the trash, so it moves to the top with a
  // null ParentId. Its page 3124 returns with it, but 3121 stays deleted.
  assert.equal(await send(ann, 'PUT', '/api/pagefolder/4102/restore'), 200);
  assert.equal((await folders(ann)).find(({Id}) => Id === 4102)?.ParentId, null);
  assert.ok(idsOf(await pages(ann)).includes(3124));
  assert.ok(!idsOf(await pages(ann)).includes(3121));
});

test('a document goes and comes back whole, and everybody changes their own pages only', async () => {
  const plan = [3104, 3105, 3106];
  const planIn = async (path?: string) =>
    idsOf(await pages(ann, path)).filter(id => plan.includes(id));
  // The three ids are the pages of one document: deleting or restoring 3104 takes 3105 and 3106
  // along.
  assert.equal(await send(ben, 'DELETE', '/api/pages/3104'), 403);
  assert.equal(await send(ann, 'DELETE', '/api/pages/3104'), 200);
  assert.deepEqual(await planIn(), []);
  assert.equal(await send(ann, 'PUT', '/api/pages/3104/restore'), 200);
  assert.deepEqual(await planIn(), plan);
  // The two moves differ only in the page: ben is refused for 3101 and allowed for 3102.
  assert.equal(await send(ben, 'PUT', '/api/pages/moveto', {pageIds: [3101], folderId: 4101}), 403);
  assert.equal(await send(ben, 'PUT', '/api/pages/moveto', {pageIds: [3102], folderId: 4101}), 200);
});

const upload = async (caller: Caller, name: string) => {
  const parameters = `FileName=${name}&UploadContentType=1&ContentId=101`;
  const {url} = (await caller(`/api/blobs/upload-params?${parameters}`)).json();
  const content = readFileSync(new URL(`../../../files/samples/${name}`, import.meta.url));
  // The upload has two steps: the content goes up as block a, then the block list names that block
  // to make the file complete. The address already has a query, hence the leading ampersand.
  await fetch(`${url}&comp=block&blockid=a`, {method: 'PUT', body: content});
  await fetch(`${url}&comp=blocklist`, {method: 'PUT', body: '<Latest>a</Latest>'});
  return url.split('?')[0];
};

test('an uploaded document becomes a page for each of its own, a photo one of its size', async () => {
  const url = await upload(ann, 'plan.pdf');
  const document = {contentId: 101, folderId: 4101, url, name: 'plan.pdf'};
  const made = (await ann('/api/pages/pdf', {method: 'POST', body: document})).json() as Page[];
  // The sample has three pages, so three records come back, numbered from 1 and all in the chosen
  // folder.
  assert.deepEqual(
    made.map(({PdfPageIndex, FolderId}) => [PdfPageIndex, FolderId]),
    [1, 2, 3].map(page => [page, 4101]),
  );
  const Assets = [{Type: 1, Url: await upload(ann, 'photo.jpg')}];
  const photo = {ContentId: 101, ContentType: 10, Name: '', Assets, FolderId: null};
  const {Width, Height} = (await ann('/api/pages', {method: 'POST', body: photo})).json();
  assert.deepEqual([Width, Height], [1200, 900]);
  // An address on the service with no uploaded file behind it is refused with 400.
  const nowhere = {...photo, Assets: [{Type: 1, Url: `${service.address}/blobs/none`}]};
  assert.equal(await send(ann, 'POST', '/api/pages', nowhere), 400);
});
