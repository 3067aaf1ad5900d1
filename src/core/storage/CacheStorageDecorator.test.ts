/*
 * Tests the cache on top of JsonStorage with a fake phone store. The texts map plays the phone's
 * memory, so a case can compare what the cache answers with what was really stored. Delays make
 * reads and writes overlap in a chosen order.
 */
import {CacheStorageDecorator} from './CacheStorageDecorator';
import {JsonStorage} from './JsonStorage';

/** A phone's store whose reads and writes take the given times. */
const createStore = (entries: Record<string, string> = {}, delays: number[] = []) => {
  const texts = new Map(Object.entries(entries));
  const after = async <Result>(act: () => Result) => {
    // Each call, read or write, takes the next delay, and 0 when none is left. The act itself
    // comes after the wait, so a slow write also lands late.
    await new Promise(resolve => setTimeout(resolve, delays.shift() ?? 0));
    return act();
  };
  const store = {
    read: jest.fn((key: string) => after(() => texts.get(key) ?? null)),
    write: (key: string, text: string) => after(() => void texts.set(key, text)),
    remove: (key: string) => after(() => void texts.delete(key)),
  };
  return {texts, store, storage: new CacheStorageDecorator(new JsonStorage(store))};
};

it.each([
  {name: 'a text', value: 'acme', stored: '"acme"'},
  {name: 'a flag that is off', value: false, stored: 'false'},
  {name: 'zero', value: 0, stored: '0'},
  {name: 'a record', value: {a: 1}, stored: '{"a":1}'},
  {name: 'nothing', value: null, stored: undefined},
])('$name comes back as it was, after a restart too', async ({value, stored}) => {
  // The key starts out filled, so that storing null has something to remove.
  const {storage, store, texts} = createStore({key: '"earlier"'});
  await storage.setItem('key', value);
  expect(texts.get('key')).toBe(stored);
  expect(await storage.getItem('key')).toEqual(value);
  // A second JsonStorage without the cache stands for the restart: it sees only what reached the
  // phone.
  expect(await new JsonStorage(store).getItem('key')).toEqual(value);
});

it('reads each key from the phone once, also one that is not there', async () => {
  const {storage, store} = createStore({there: '1'});
  for (const key of ['there', 'missing', 'there', 'missing']) {
    await storage.getItem(key);
  }
  // Four questions about two keys make two reads. The null of the missing key is cached too, since
  // the cache checks has() and not the value.
  expect(store.read).toHaveBeenCalledTimes(2);
});

it('tries again after a text that it could not read', async () => {
  const {storage, texts} = createStore({key: '{broken'});
  // Parsing throws before anything is cached, so the next getItem reads the phone again.
  await expect(storage.getItem('key')).rejects.toThrow();
  texts.set('key', '"mended"');
  expect(await storage.getItem('key')).toBe('mended');
});

it('a slow read does not bring back what was replaced meanwhile', async () => {
  // The read takes 20 ms and the removal 0. setItem puts null into the cache at once, and getItem
  // looks there again after its wait.
  const {storage} = createStore({key: '"old"'}, [20, 0]);
  const slowRead = storage.getItem('key');
  await storage.setItem('key', null);
  expect(await slowRead).toBeNull();
  expect(await storage.getItem('key')).toBeNull();
});

it('a slow write does not undo a later removal on the phone', async () => {
  const {storage, texts} = createStore({}, [20, 0]);
  // Both start together, and the removal alone would finish first. It waits for the earlier write
  // of the same key, so the token lands and is then deleted.
  await Promise.all([storage.setItem('key', 'token'), storage.setItem('key', null)]);
  expect(texts.has('key')).toBe(false);
});
