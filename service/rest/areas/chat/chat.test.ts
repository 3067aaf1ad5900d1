import assert from 'node:assert/strict';
import {after, before, beforeEach, test} from 'node:test';
import {startService} from '../../../main';
import {type createCaller, signedInCaller} from '../../../testing/caller';

type Caller = ReturnType<typeof createCaller>;
type Message = {Id: number; Message: string; UserId: number};

let service: Awaited<ReturnType<typeof startService>>;
let ann: Caller;
let ben: Caller;
before(async () => {
  service = await startService({port: 0});
});
after(() => service.close());
beforeEach(async () => {
  await fetch(`${service.address}/control/reset`, {method: 'POST'});
  ann = await signedInCaller(service.address, 11, 'highroof');
  ben = await signedInCaller(service.address, 12, 'highroof');
});

const page = async (caller: Caller, skip: number, more = '', topic = 'topicType=1&topicId=101') =>
  (
    await caller(
      `/api/chatMessage/bycontent/101?${topic}&messagesSkip=${skip}&messagesTake=25${more}`,
    )
  ).json() as Message[];
const unread = async (caller: Caller) =>
  Object.fromEntries(
    (await caller('/api/chatMessage/chats/bycontent/101'))
      .json()
      .map((room: {UserId: number | null; UnreadedMessagesCount: number}) => [
        room.UserId,
        room.UnreadedMessagesCount,
      ]),
  );
const write = async (caller: Caller, message: string, more = {}) =>
  (
    await caller('/api/chatMessage', {
      method: 'POST',
      body: {contentId: 101, topicId: 101, topicType: 1, message, receiverId: null, ...more},
    })
  ).status;

test('messages come in pages, the newest page first, and count until they are read', async () => {
  const newest = await page(ann, 0);
  const older = await page(ann, 25);
  assert.equal(newest.length, 25);
  assert.ok(older[24].Id < newest[0].Id && newest[0].Id < newest[24].Id);

  assert.deepEqual(await unread(ann), {null: 3, 12: 30});
  await ann('/api/chatMessage/markAsRead', {method: 'POST', body: {messageId: newest[23].Id}});
  assert.equal((await unread(ann)).null, 1);
  assert.equal(await write(ben, 'And now?'), 200);
  assert.equal((await unread(ann)).null, 2);
});

test('a private message is for two, a discussion for its own place', async () => {
  assert.equal(await write(ann, 'For you alone', {receiverId: 12}), 200);
  assert.equal((await page(ben, 0, '&userId=11')).at(-1)?.Message, 'For you alone');
  assert.notEqual((await page(ben, 0)).at(-1)?.Message, 'For you alone');
  assert.equal(await write(ann, 'Which one?', {topicType: 2, topicId: 3103}), 200);
  assert.equal((await page(ben, 0, '', 'topicType=2&topicId=3103')).length, 1);
  // A page of another session, and one that can't be seen
  assert.equal(await write(ann, 'Where?', {topicType: 2, topicId: 3201}), 404);
  assert.equal(await write(ben, 'What is this?', {topicType: 2, topicId: 3125}), 404);
});
