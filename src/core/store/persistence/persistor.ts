import type {Store} from '@reduxjs/toolkit';
import {AppState} from 'react-native';
import {idle} from '@/core/helpers/idle';
import {error} from '@/core/logging/log';
import {toError} from '@/core/store/workflows';
import {keyValueStorage} from '@/platform/keyValueStorage';
import {stateDatabase} from '@/platform/stateDatabase';
import type {StateChanges} from '@/platform/stateDatabase/types';
import {keepState, type StateRecord} from './keptState';
import {loadStoredState, OLD_RECORD_KEY, ROOT_KEY} from './loadStoredState';
import {persistConfig} from './persistConfig';
import {restoreState} from './restoredReducer';
import type {StateNode} from './stateTree';
import {chunkKeys, chunkText, newChunks, toStoredNode} from './storedTree';
import {updateTree} from './updateTree';

export type Persistor = {
  /** Settles once the stored state is in the store, or it is clear that there is none. */
  restored: Promise<void>;
  /** Writes at once what has changed so far. Resolves when it is on the disk. */
  flush: () => Promise<void>;
};

/** Long enough for the screen to answer the touch that caused the change. */
const SAVE_DELAY = 50;
const RETRY_DELAY = 5000;
/** A save lets the app draw first, but not for ever. */
const LONGEST_WAIT = 50;

let endPause = () => {};
/** How many saves there are that may not wait for anything. */
let urgentSaves = 0;

/**
 * Between the steps of a save, touches are answered. Nobody touches an app that isn't in front, and
 * it may end any moment: then the save goes on at once.
 */
const pause = () =>
  new Promise<void>(resolve => {
    endPause = resolve;
    setTimeout(resolve);
    if (urgentSaves > 0 || AppState.currentState !== 'active') {
      resolve();
    }
  });

export const createPersistor = (store: Store): Persistor => {
  /** The tree that the database surely holds, and all keys in it. */
  let tree: StateNode | undefined;
  let storedKeys: ReadonlySet<string> = new Set();
  /** What the database is busy with. Each of them can still fail. */
  const running = new Set<StateChanges>();
  /** The state that was handed over last. */
  let handedOver: StateRecord = {};
  let lastHandover: Promise<unknown> = Promise.resolve();
  let lastWrite: Promise<void> = Promise.resolve();
  let hasOldRecord = true;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let lastFailure = '';

  let lastKey = 0;
  const createKey = () => {
    do {
      lastKey += 1;
    } while (storedKeys.has(String(lastKey)));
    return String(lastKey);
  };

  const createPuts = async (next: StateNode, surelyStored: ReadonlySet<string>) => {
    const puts: [string, string][] = [];
    for (const chunk of newChunks(next, surelyStored)) {
      await pause();
      puts.push([chunk.key, chunkText(chunk)]);
    }
    await pause();
    const root = {version: persistConfig.version, ...toStoredNode(next)};
    puts.push([ROOT_KEY, JSON.stringify(root)]);
    return puts;
  };

  const write = async (next: StateNode, keys: Set<string>, changes: StateChanges) => {
    running.add(changes);
    try {
      await stateDatabase.write(changes);
      tree = next;
      storedKeys = keys;
    } catch (thrown) {
      handedOver = {};
      throw thrown;
    } finally {
      running.delete(changes);
    }
    if (hasOldRecord) {
      await keyValueStorage.remove(OLD_RECORD_KEY);
      hasOldRecord = false;
    }
  };

  /**
   * Doesn't wait for the writes before it: an app that is closed this moment has no time for that.
   * So it must be right whether or not these succeed.
   */
  const handOver = async () => {
    const kept = keepState(store.getState(), handedOver);
    if (kept !== handedOver) {
      const earlier = [...running];
      const mayBeGone = new Set(earlier.flatMap(({removes}) => removes));
      const mayBeNew = earlier.flatMap(({puts}) => puts.map(([key]) => key));
      const surelyStored = new Set([...storedKeys].filter(key => !mayBeGone.has(key)));
      const possiblyStored = new Set([...storedKeys, ...mayBeNew]);

      const next = updateTree(tree, kept, createKey);
      const puts = await createPuts(next, surelyStored);
      const keys = chunkKeys(next).add(ROOT_KEY);
      const removes = [...possiblyStored].filter(key => !keys.has(key));
      handedOver = kept;
      lastWrite = write(next, keys, {puts, removes});
    }
    return {written: lastWrite};
  };

  const report = (thrown: unknown) => {
    const {message} = toError(thrown);
    if (message !== lastFailure) {
      error(`The state can't be saved: ${message}`);
      lastFailure = message;
    }
    schedule(RETRY_DELAY);
  };

  const flush = async () => {
    clearTimeout(timer);
    timer = undefined;
    const handover = lastHandover.then(handOver);
    lastHandover = handover.catch(() => undefined);
    try {
      const {written} = await handover;
      await written;
      lastFailure = '';
    } catch (thrown) {
      report(thrown);
    }
  };

  const schedule = (delay = SAVE_DELAY) => {
    timer ??= setTimeout(() => idle(LONGEST_WAIT).then(flush), delay);
  };

  const restore = async () => {
    const stored = await loadStoredState();
    tree = stored.tree;
    storedKeys = new Set(stored.keys);
    handedOver = (tree?.value ?? {}) as StateRecord;
    if (stored.state) {
      store.dispatch(restoreState(stored.state));
    }
    store.subscribe(() => schedule());
    schedule();
    // The system may end an app that isn't in front without a word.
    AppState.addEventListener('change', status => {
      if (status !== 'active') {
        endPause();
        flush();
      }
    });
  };

  const restored = restore();

  const flushAtOnce = async () => {
    await restored;
    urgentSaves += 1;
    endPause();
    await flush();
    urgentSaves -= 1;
  };

  return {restored, flush: flushAtOnce};
};
