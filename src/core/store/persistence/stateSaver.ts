import {keyValueStorage} from '@/platform/keyValueStorage';
import {stateDatabase} from '@/platform/stateDatabase';
import type {StateChanges} from '@/platform/stateDatabase/types';
import {keepState, type StateRecord} from './keptState';
import {OLD_RECORD_KEY, ROOT_KEY, type StoredState} from './loadStoredState';
import {persistConfig} from './persistConfig';
import type {StateNode} from './stateTree';
import {chunkKeys, chunkText, newChunks, toStoredNode} from './storedTree';
import {updateTree} from './updateTree';

const keysOf = (tree: StateNode | undefined) => (tree ? chunkKeys(tree) : new Set<string>());

/**
 * Writes what has changed since the last time. `pause` is awaited between the steps.
 *
 * A save doesn't wait for the writes before it: an app that is closed this moment has no time for
 * that. So it must be right whether or not these succeed. That is why it builds on the last tree that
 * is surely stored, and no save removes an entry of that tree: the next one does.
 */
export const createStateSaver = (stored: StoredState, pause: () => Promise<void>) => {
  /** As the database surely holds it. */
  let tree = stored.tree;
  /** All entries that may lie there. */
  const keys = new Set(stored.keys);
  let runningWrites = 0;
  /** The state that was handed over last. */
  let handedOver = (tree?.value ?? {}) as StateRecord;
  let lastWrite: Promise<void> = Promise.resolve();
  let hasOldRecord = true;

  let lastKey = 0;
  const createKey = () => {
    do {
      lastKey += 1;
    } while (keys.has(String(lastKey)));
    return String(lastKey);
  };

  const createPuts = async (next: StateNode, storedKeys: ReadonlySet<string>) => {
    const puts: [string, string][] = [];
    for (const chunk of newChunks(next, storedKeys)) {
      await pause();
      puts.push([chunk.key, chunkText(chunk)]);
    }
    await pause();
    const root = {version: persistConfig.version, ...toStoredNode(next)};
    puts.push([ROOT_KEY, JSON.stringify(root)]);
    return puts;
  };

  const write = async (next: StateNode, changes: StateChanges) => {
    runningWrites += 1;
    try {
      await stateDatabase.write(changes);
      tree = next;
      for (const key of changes.removes) {
        keys.delete(key);
      }
    } catch (thrown) {
      handedOver = {};
      throw thrown;
    } finally {
      runningWrites -= 1;
    }
    if (hasOldRecord) {
      await keyValueStorage.remove(OLD_RECORD_KEY);
      hasOldRecord = false;
    }
  };

  const hasLeftovers = () => runningWrites === 0 && keys.size > keysOf(tree).size + 1;

  /**
   * Resolves once the database has the changes; `written` settles with their end. `isThorough`: what the
   * last save has left behind goes also when nothing has changed since.
   */
  return async (state: StateRecord, isThorough = false) => {
    const kept = keepState(state, handedOver);
    if (kept !== handedOver || (isThorough && hasLeftovers())) {
      const next = updateTree(tree, kept, createKey);
      const puts = await createPuts(next, keysOf(tree));
      for (const [key] of puts) {
        keys.add(key);
      }
      const needed = new Set([ROOT_KEY, ...keysOf(next), ...keysOf(tree)]);
      const removes = runningWrites > 0 ? [] : [...keys].filter(key => !needed.has(key));
      handedOver = kept;
      lastWrite = write(next, {puts, removes});
    }
    return {written: lastWrite};
  };
};
